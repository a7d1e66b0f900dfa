import { StyleSheet, View } from 'react-native';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { getBoardingPassSuccess, type PassWithFlight } from '../../../domain/boardingPass/passes';
import type { BoardingPassAnswer } from '../../../domain/records/boardingPassAnswers';
import { Tabbar } from '../../../shell/header/Tabbar';
import { useScrollToActiveTab } from '../../details/useScrollToActiveTab';
import { NextIcon } from '../../kit/tripIcons';
import { BoardingPassDetails, type BoardingPassDetailsProps } from './BoardingPassDetails';
import { BoardingPassPending } from './BoardingPassPending';
import { FlightInfo, logoCode } from './FlightInfo';

const title = ({ departureAirport, arrivalAirport }: PassWithFlight) =>
  `${departureAirport} - ${arrivalAirport}`;

/** Maximum number of tabs that fit into the sheet without scrolling. */
const FITTING_TABS = 2;

type LegsProps = { list: PassWithFlight[]; onLegPress: (leg: PassWithFlight) => void };

function LegTabs({ list, activeLeg, onLegPress }: LegsProps & { activeLeg?: PassWithFlight }) {
  const inSight = useScrollToActiveTab(activeLeg ? list.indexOf(activeLeg) : 0);
  return (
    <View style={boardingPassListingStyles.tabs}>
      <Tabbar
        tabs={list.map((leg) => ({ id: String(leg.passengerLegId), title: title(leg) }))}
        activeTabId={activeLeg && String(activeLeg.passengerLegId)}
        onTabPress={(id) => onLegPress(list.find((leg) => String(leg.passengerLegId) === id)!)}
        scrollable={list.length > FITTING_TABS}
        accessibilityLabel={globalThis.iLn.SelfServeResources.BoardingPass}
        {...inSight}
      />
    </View>
  );
}

/** Flight in the list of the first version. */
function BoardingPassLeg({ leg, onPress }: { leg: PassWithFlight; onPress: () => void }) {
  return (
    <Touchable haptics onPress={onPress} style={boardingPassListingStyles.leg} testID="boarding-pass-leg">
      <AirlineLogo code={logoCode(leg)} style={boardingPassListingStyles.logo} />
      <View style={boardingPassListingStyles.flight}>
        <FlightInfo leg={leg} isNewer={false} />
      </View>
      <NextIcon />
    </Touchable>
  );
}

type BoardingPassListingProps = BoardingPassDetailsProps &
  LegsProps & { boardingPass?: BoardingPassAnswer | null };

/** Boarding passes of a traveller by flight, or a note that the passes are still pending. */
export function BoardingPassListing({
  list,
  boardingPass,
  onLegPress,
  ...details
}: BoardingPassListingProps) {
  const { isNewer, guid, transactionId, fromNotification, leg } = details;
  if (!list.length || !getBoardingPassSuccess(boardingPass))
    return <BoardingPassPending {...{ guid, transactionId, isNewer, fromNotification }} />;
  if (isNewer)
    return (
      <View style={boardingPassListingStyles.page}>
        <LegTabs list={list} activeLeg={leg} onLegPress={onLegPress} />
        <BoardingPassDetails {...details} />
      </View>
    );
  return list.map((each, index) => (
    <View key={each.passengerLegId}>
      {index > 0 && <View style={boardingPassListingStyles.rule} />}
      <BoardingPassLeg leg={each} onPress={() => onLegPress(each)} />
    </View>
  ));
}

const boardingPassListingStyles = StyleSheet.create({
  page: { gap: normalizeHeight(10) },
  tabs: { paddingVertical: normalizeHeight(10) },
  rule: { height: normalizeHeight(1), backgroundColor: 'rgba(188, 198, 219, 0.55)' },
  leg: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidth(10),
    paddingVertical: normalizeHeight(20),
  },
  logo: { width: normalizeWidth(38), height: normalizeHeight(35) },
  flight: { flex: 1 },
});
