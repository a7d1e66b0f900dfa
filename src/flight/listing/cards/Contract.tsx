import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../common/text/placeholders';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { TapArea } from '../../../common/ui/TapArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { Contract as ContractRecord } from '../../store/types';
import { isDarkSkin, useSkin } from '../../ui/skins/airSkin';
import { TripDetails } from '../details/TripDetails';
import { SoldOutAlert } from '../notices/SoldOutAlert';
import { CardBanners } from './CardBanners';
import { ContractFooter } from './ContractFooter';
import { ContractPrice } from './ContractPrice';
import { ContractTags } from './ContractTags';
import type { ContractProps } from './contractProps';
import { contractFacts, hasGreenMark, isOpaqueOnly, isOtherSearchTab } from './contractRules';
import { HtmlResource } from './HtmlResource';
import { listingStyles } from './listingStyles';
import { AlternateMessage } from './OtherDatesSavings';
import { ONLY_TIME_WINDOWS } from './opaqueFares';
import { Trip } from './Trip';

type CardProps = ContractProps & { contract: ContractRecord };

/** Whether the details of each card in the checkout are open. Restores them when a page is rendered again. */
const detailsMemory = new Map<string | undefined, boolean>();

function useFlightDetails({ contract, isPayment, isCapture, cntKey, handleFlightDetailsScroll }: CardProps) {
  const [showDetails, setShowDetails] = useState(
    () => Boolean(isCapture) || (Boolean(isPayment) && detailsMemory.get(cntKey) === true),
  );
  const toggleFlightDetails = (isOpen: boolean) => {
    if (contract.OpaqueType !== ONLY_TIME_WINDOWS) handleFlightDetailsScroll?.(isOpen);
    if (isPayment) detailsMemory.set(cntKey, isOpen);
    setShowDetails(isOpen);
  };
  return { showDetails, toggleFlightDetails };
}

/**
 * Returns the message about a nearby airport. Only for one-way searches, because a round trip has no single airport to
 * name.
 */
function nearbyMessage({ contract, tripType }: CardProps): string {
  const [trip] = contract.trips;
  if (tripType !== 1 || !trip) return '';
  const { IfYouFlyFrom, IfYouFlyTo } = globalThis.iLn.ListingResources;
  const { isNearByOrigin, isNearByDestination, ListOfFlight } = trip;
  const airport = isNearByOrigin
    ? ListOfFlight[0]?.DepartureAirportName
    : isNearByDestination && ListOfFlight.at(-1)?.ArrivalAirportName;
  return airport ? parameterizedString(isNearByOrigin ? IfYouFlyFrom : IfYouFlyTo, airport) : '';
}

function useFrame(page: CardProps) {
  const styles = sheet(useColors());
  const skin = useSkin();
  const { contract, isPayment } = page;
  const wrapper = isPayment
    ? listingStyles.contractPaymentWrapper
    : page.selectedTripOnEachway
      ? listingStyles.contractWrapperSelected
      : !page.isSoldOutContract && listingStyles.contractWrapper;
  return [
    wrapper,
    wrapper === listingStyles.contractWrapper && isDarkSkin() && styles.darkFrame,
    contract.isRecentViewContract && !isPayment && styles.viewed,
    styles.ground,
    !isPayment && skin.contractTopBorder,
    !isPayment && isOpaqueOnly(contract, page.defaultOpaqueType) && skin.contractBlueBorder,
    hasGreenMark(contract, page) && listingStyles.contractGreenBorder,
  ];
}

function CardHeader({ page }: { page: CardProps }) {
  const styles = sheet(useColors());
  const { contractSuperSaverHeaderBg } = useSkin();
  const { contract } = page;
  return (
    <>
      {!page.hidePrice && !isOtherSearchTab(page.selectedTab) && (
        <AlternateMessage
          isPayment={page.isPayment}
          savingAmount={contract.savingAmount}
          alternateMsgType={contract.alternateMsgType}
          alternateDate={contract.alternateDate}
          IsBorderCity={contract.IsBorderCity}
          nearByMessage={nearbyMessage(page)}
        />
      )}
      {!page.hidePrice && isOpaqueOnly(contract, page.defaultOpaqueType) && (
        <View style={[listingStyles.contractSuperSaverHeader, contractSuperSaverHeaderBg]}>
          <HtmlResource
            content={globalThis.iLn.ListingResources.SpecialDealForSuperSaver}
            style={styles.superSaver}
          />
        </View>
      )}
      {contract.isRecentViewContract && !page.isPayment && (
        <View style={listingStyles.recentlyViewed}>
          <Text style={styles.viewedText}>{globalThis.iLn.ListingResources.Viewed}</Text>
        </View>
      )}
    </>
  );
}

function Details({ page, onClose }: { page: CardProps; onClose: () => void }) {
  const styles = sheet(useColors());
  const { contract } = page;
  const { Xx, CloseDetails, CloseFlightDetails } = globalThis.iLn.ListingResources;
  return (
    <View style={[styles.details, styles.ground]}>
      <TripDetails
        contract={contract}
        isSelectedTrip={page.isSelectedTrip}
        isavailableInBothLegs={false}
        isPayment={page.isPayment}
        isFareUpgraded={page.isFareUpgraded}
        brandOrder={page.brandOrder}
        defaultOpaqueType={page.defaultOpaqueType}
        baggageAllowanceData={page.baggageAllowanceData}
        baggageAllowanceABTest={page.baggageAllowanceABTest}
        OmbrixTestList={page.OmbrixTestList}
      />
      <PressArea onPress={onClose} style={styles.close}>
        <Text style={styles.closeText}>
          {`${Xx} `}
          <Text style={styles.underlined}>{contract.IsTrainService ? CloseDetails : CloseFlightDetails}</Text>
        </Text>
      </PressArea>
    </View>
  );
}

function Card(page: CardProps) {
  const { contract, isPayment, isSoldOutContract, hidePrice, selectedTripOnEachway } = page;
  const { showDetails, toggleFlightDetails } = useFlightDetails(page);
  const styles = sheet(useColors());
  const frame = useFrame(page);
  const names = page.airlineNames ?? contractFacts(contract).airlineNames;

  const choose = () =>
    page.selectContract?.({
      contract,
      cntIndex: page.cntIndex as number,
      isRecommended: page.isRecommended,
      isRecommendedAll: page.isRecommendedAll,
    });
  const toggle = () => toggleFlightDetails(!showDetails);
  const cardClick = () => {
    if (isPayment || isSoldOutContract) return toggle();
    logEvent({ ...analyticsEvents.selectCardClick });
    choose();
  };
  const onCheckBoxTap = (index: number) => {
    if (page.isEachWaySelected && !selectedTripOnEachway) choose();
    else page.onEachWayTap?.(index);
  };

  const price = !hidePrice && (
    <ContractPrice
      contract={contract}
      page={page}
      onChoose={page.selectContract && !isPayment ? cardClick : undefined}
    />
  );
  return (
    <>
      <View style={frame} testID="contract-card">
        <CardHeader page={page} />
        {/* Touch works anywhere on the card. For keyboards and screen readers, the buttons inside do the same. */}
        <TapArea
          onPress={hidePrice ? undefined : cardClick}
          style={listingStyles.contractContainer}
          accessible={false}
          tabIndex={-1}
          testID="contract-press"
        >
          <ContractTags contract={contract} page={page} />
          {contract.trips.map((trip, index) => (
            <Trip
              // biome-ignore lint/suspicious/noArrayIndexKey: the directions of a fare keep their order
              key={`trip${index + 1}`}
              trip={trip}
              price={index === 0 && price}
              index={index}
              tripType={page.tripType}
              defaultOpaqueType={page.defaultOpaqueType}
              contractOpaqueType={contract.OpaqueType}
              airlineCode={trip.airlineCode}
              airlineMapping={names}
              isavailableInBothLegs={false}
              isAlternateDateContract={contract.alternateDate}
              onCheckBoxTap={onCheckBoxTap}
              selectedTripOnEachway={selectedTripOnEachway}
              hidePrice={hidePrice}
              isPayment={isPayment}
              isRecommended={page.isRecommended}
              IsDepartTripSelected={contract.IsDepartTripSelected}
              isSelectedTrip={page.isSelectedTrip}
              selectedTrip={page.selectedTrip}
              isUpsellSoldOut={page.isUpsellSoldOut}
              isBorderCity={contract.IsBorderCity}
            />
          ))}
          <ContractFooter
            contract={contract}
            page={page}
            isOpen={showDetails}
            onToggle={toggle}
            onChoose={choose}
          />
          {!isPayment && !selectedTripOnEachway && contractFacts(contract).hasTourismFee && (
            <Text style={styles.tourism}>{globalThis.iLn.ListingResources.MexicoTourism}</Text>
          )}
        </TapArea>
      </View>
      {isSoldOutContract && page.showPostBookingSoldout && (
        <SoldOutAlert showPostBookingSoldout contract={{ isSoldOut: true }} />
      )}
      {!hidePrice && showDetails && contract.OpaqueType !== ONLY_TIME_WINDOWS && (
        <Details page={page} onClose={() => toggleFlightDetails(false)} />
      )}
      <CardBanners page={page} />
    </>
  );
}

/** Card of one fare. `ContractProps` lists the pages that use it. */
export const Contract = memo(function Contract(props: ContractProps) {
  const { contract } = props;
  return contract ? <Card {...props} contract={contract} /> : null;
});

export default Contract;

const sheet = themed((colors) =>
  StyleSheet.create({
    ground: { backgroundColor: colors.card },
    darkFrame: { borderColor: colors.border },
    viewed: { marginTop: 14, zIndex: 1 },
    viewedText: { fontSize: 12, fontWeight: 'bold', color: '#313541' },
    superSaver: { fontSize: 14, color: colors.onAccent },
    tourism: { fontSize: 14, textAlign: 'right', marginTop: 4, color: colors.textNote },
    details: { marginHorizontal: 8, marginBottom: 6, borderRadius: 8 },
    close: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    closeText: { fontSize: 14, color: colors.link },
    underlined: { textDecorationLine: 'underline' },
  }),
);
