import { useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { Choices } from '../../../../common/ui/Choices';
import { themed, useColors } from '../../../../common/ui/colors';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { PressArea } from '../../../../common/ui/PressArea';
import { Sheet } from '../../../../common/ui/Sheet';
import { WebPage } from '../../../../platform/WebPage';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import type { ContractTrip, Criteria } from '../../../store/types';
import { travellerStyles } from '../travellerStyles';
import { flightPage, isWholeTrip, tripPage } from './widgetPages';
import { getTripsDetails, type TripDetails } from './widgetRequests';

type TabsProps = { flights: TripDetails[]; shown: number; onShow: (index: number) => void };

function FlightTabs({ flights, shown: shownIndex, onShow }: TabsProps) {
  const styles = sheet(useColors());
  const texts = globalThis.iLn.TravelerResources;
  return (
    <View style={styles.tabs}>
      <Choices
        kind="tab"
        scrolls
        label={texts.Requirements}
        choices={flights.map(({ originAirportCode, destinationAirportCode }, index) => ({
          value: index,
          label: `${withColon(`${texts.RequirementsFlight} ${index + 1}`)} \n${originAirportCode}-${destinationAirportCode}`,
        }))}
        value={shownIndex}
        onChange={onShow}
        choiceStyle={(isShown) => [styles.tab, isShown && styles.shownTab]}
        draw={({ label }, isShown) => (
          <Text style={[styles.tabText, isShown && styles.shownText]}>{label}</Text>
        )}
      />
    </View>
  );
}

type PageProps = { criteria: Criteria; trips: readonly ContractTrip[]; onClose: () => void };

function RequirementsPage({ criteria, trips, onClose }: PageProps) {
  const colors = useColors();
  const title = globalThis.iLn.TravelerResources.Requirements;
  const flights = useMemo(() => getTripsDetails(criteria, trips), [criteria, trips]);
  const [shownIndex, setShownIndex] = useState(0);
  const showsWholeTrip = isWholeTrip(criteria);
  const flight = flights[shownIndex] ?? flights[0];
  const source = useMemo(() => {
    const html = showsWholeTrip || !flight ? tripPage(criteria, trips) : flightPage(flight);
    return { html, baseUrl: globalThis.DOMAIN };
  }, [showsWholeTrip, flight, criteria, trips]);
  return (
    <Sheet place="screen" title={title} onRequestClose={onClose} testID="travel-requirements">
      {!showsWholeTrip && <FlightTabs flights={flights} shown={shownIndex} onShow={setShownIndex} />}
      <WebPage
        // Each flight has a page of its own.
        key={shownIndex}
        source={source}
        accessibilityLabel={title}
        originWhitelist={['*']}
        startInLoadingState
        renderLoading={() => (
          <ActivityIndicator size="large" color={colors.link} style={localStyles.waiting} />
        )}
      />
    </Sheet>
  );
}

/** Banner that points to the documents needed for a trip abroad. */
export function Sherpa() {
  const styles = travellerStyles(useColors());
  const { criteria } = useAppSelector(selectPayment);
  const trips = useAppSelector(selectContract)?.trips;
  const [isOpen, setOpen] = useState(false);
  if (!criteria?.isInternationalSearch || !trips) return null;
  const { mSherpaBannerHeaderS1, SherpaBannerHeaderS2, SherpaBannerHeaderS5 } =
    globalThis.iLn.TravelerResources;
  return (
    <NoticeBox kind="info">
      <Text style={styles.text}>
        {`${mSherpaBannerHeaderS1} `}
        <Text style={localStyles.bold}>{SherpaBannerHeaderS2}</Text>
        {` ${SherpaBannerHeaderS5}`}
      </Text>
      <PressArea style={localStyles.more} accessibilityRole="link" onPress={() => setOpen(true)}>
        <Text style={styles.link}>{globalThis.iLn.PaymentResources.LearnMore}</Text>
      </PressArea>
      {isOpen && <RequirementsPage criteria={criteria} trips={trips} onClose={() => setOpen(false)} />}
    </NoticeBox>
  );
}

const localStyles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  more: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  waiting: { flex: 1 },
});

const sheet = themed((colors) =>
  StyleSheet.create({
    tabs: { borderBottomWidth: 1, borderColor: colors.border },
    tab: {
      flexGrow: 1,
      minHeight: 44,
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderBottomWidth: 3,
      borderColor: 'transparent',
    },
    shownTab: { borderColor: colors.link },
    tabText: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: colors.textSoft },
    shownText: { fontWeight: 'bold', color: colors.link },
  }),
);
