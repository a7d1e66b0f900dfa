import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { joinPrice } from '../../../../common/money/prices';
import { Markup } from '../../../../common/text/markup';
import { withColon } from '../../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { openInAppBrowser } from '../../../../kit/links/openInAppBrowser';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors, useKitLook } from '../../../../kit/theme/look';
import { getBooking } from '../../../domain/booking/getBooking';
import { getDollarPrice } from '../../../domain/prices/priceDisplay';
import { DisclaimerLink } from '../../kit/DisclaimerLink';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { TabProps } from '../detailsRecords';

export function TaxiDetailsTabView({ guid, confirmationTrip, testID }: TabProps) {
  const styles = sheet(useKitColors());
  const { fontFamily } = useKitLook();
  const texts = globalThis.iLn.SelfServeResources;
  const booking = getBooking(confirmationTrip, guid);
  const { bookingDetails: taxi = {}, voyageDetails: ride = {}, providerDetails: provider = {} } = booking;
  const lead = booking.passengerDetails?.[0] ?? {};
  const price = booking.priceDetails?.priceTotal;

  const title = (text: string) => (
    <ResponsiveText style={styles.title} accessibilityRole="header">
      {text}
    </ResponsiveText>
  );
  const line = (label: string, value?: ReactNode) => (
    <ResponsiveText style={styles.value}>
      <ResponsiveText style={styles.label}>{withColon(label)} </ResponsiveText>
      {value}
    </ResponsiveText>
  );
  const text = (value?: string) => <ResponsiveText style={styles.value}>{value}</ResponsiveText>;
  const pair = (label: string, value: ReactNode) => (
    <View style={styles.pair}>
      <ResponsiveText style={styles.label}>{label}</ResponsiveText>
      {value}
    </View>
  );
  const name = text(`${lead.firstName ?? ''} ${lead.lastName ?? ''}`);
  const gap = <View style={styles.gap} />;
  return (
    <ModalScrollViewWrapper testID={testID}>
      <View style={[styles.block, styles.ruled]}>
        {title(texts.AirportTaxiAirportTransferTitle)}
        {price !== undefined &&
          price !== null &&
          // Rides are quoted in US dollars on every site.
          line(texts.AirportTaxiAmountCharged, joinPrice(getDollarPrice(price, confirmationTrip)))}
        {line(texts.AirportTaxiConfirmationNumberLabel, taxi.confirmationNumber)}
        {gap}
        {line(texts.AirportTaxiPickupFromLabel, taxi.pickUpAddress)}
        {line(texts.AirportTaxiDateTimeLabel, ride.atDateTime)}
        {line(texts.AirportTaxiDropoffAtLabel, taxi.dropOffAddress)}
        {gap}
        <Markup
          text={`<b>${withColon(texts.AirportTaxiPickupInstructionsLabel)} </b>${taxi.pickUpInstructions ?? ''}`}
          tags={{
            a: (children, { href = '' }) => (
              <ResponsiveText link style={styles.value} onPress={() => void openInAppBrowser(href)}>
                {children}
              </ResponsiveText>
            ),
          }}
          style={[styles.markup, { fontFamily }]}
        />
        {gap}
        {line(texts.AirportTaxiVehicleType, taxi.vehicleType)}
        {line(texts.AirportTaxiPassengersLabel, ride.passengersCount)}
        {line(texts.AirportTaxiBagsLabel, taxi.vehicleMaxBags)}
      </View>
      <View style={[styles.block, styles.ruled]}>
        {pair(texts.AirportTaxiProviderLabel, text(provider.name))}
        {pair(texts.AirportTaxiPhoneNumberLabel, text(provider.phoneNumber))}
        {pair(
          texts.AirportTaxiEmailLabel,
          <DisclaimerLink
            label={texts.AirportTaxiCarSupportEmail}
            url={texts.AirportTaxiCarSupportEmail}
            guid={guid}
            style={[styles.value, styles.link]}
          />,
        )}
      </View>
      <View style={[styles.block, styles.ruled]}>
        {title(texts.AirportTaxiPassengerInfoTitle)}
        {name}
        {text(lead.contactEmail)}
        {text(lead.contactPhone)}
      </View>
      <View style={[styles.block, styles.ruled]}>
        {title(texts.AirportTaxiBillingAddressTitle)}
        {name}
        {text(taxi.billingStreetAndCity)}
        {text(taxi.billingStateAndZip)}
      </View>
      <View style={styles.block}>
        {title(texts.AirportTaxiCancellationTitle)}
        {ride.waitTime !== undefined &&
          line(
            texts.AirportTaxiImportantNoteLabel,
            texts.AirportTaxiCancellationNote.replace('{{waitTime}}', String(ride.waitTime)),
          )}
        {line(texts.AirportTaxiPleaseNote, texts.AirportTaxiAllBookingAreQuotedInUSD)}
        {line(texts.AirportTaxiCancellationLabel, taxi.cancellationDescription)}
      </View>
      <View style={styles.end} />
    </ModalScrollViewWrapper>
  );
}

const sheet = kitThemed((colors) => {
  const value = {
    fontSize: 12,
    lineHeight: 17,
    fontWeight: '400',
    color: colors.Text.SecondaryHeading,
  } as const;
  return StyleSheet.create({
    block: {
      gap: normalizeHeight(4),
      paddingVertical: normalizeHeight(12),
      marginHorizontal: normalizeWidth(16),
    },
    ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.Border },
    title: { fontSize: 12, lineHeight: 17, fontWeight: '600', color: colors.Primary },
    label: { ...value, fontWeight: '600' },
    value,
    // `Markup` does not scale its font sizes, so they are scaled here.
    markup: {
      ...value,
      fontSize: Math.max(12, normalizeHeight(12)),
      lineHeight: Math.max(16, normalizeHeight(17)),
    },
    link: { color: colors.Text.Link },
    pair: { flexDirection: 'row', justifyContent: 'space-between', gap: normalizeWidth(12) },
    gap: { height: normalizeHeight(6) },
    end: { height: normalizeHeight(60) },
  });
});
