import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { splitYear } from '../../../../common/time/moments';
import { normalize, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { nightsText } from '../../../services/hotels/hotelTexts';
import {
  getDateTimeStamps,
  getDateTimeStampsV2,
  getHotelBookingDetailsFromConfirmation,
} from './bookedParts';
import { DashIcon, Ends, InfoBlock, InfoGroup, InfoHead, type InfoProps, infoStyles } from './InfoBlock';

/** Returns the confirmation number to show at the hotel, or a text if the hotel has not confirmed the booking yet. */
function confirmationOf(number?: string): string {
  const { UnConfirmed, HotelConfirmationNoEmpty } = globalThis.iLn.SelfServeResources;
  return number && number !== UnConfirmed ? number : HotelConfirmationNoEmpty;
}

const useHotel = ({ confirmationTrip, guid }: InfoProps) => ({
  looks: infoStyles(useKitColors()),
  texts: globalThis.iLn.SelfServeResources,
  hotel: getHotelBookingDetailsFromConfirmation(confirmationTrip, guid),
});

export function HotelInfo({ collapse, ...props }: InfoProps) {
  const { looks, texts, hotel } = useHotel(props);
  const { numberOfRooms = '' } = hotel;
  const from = getDateTimeStamps(hotel.checkInDate);
  const to = getDateTimeStamps(hotel.checkOutDate);
  const nights = nightsText(hotel.numberOfNights);
  const confirmation = confirmationOf(hotel.confirmationNumber);
  const day = (date?: string) => {
    const [start, year] = splitYear(getDateTimeStampsV2(date).date);
    return (
      start && (
        <ResponsiveText style={looks.strong}>
          {start}
          <ResponsiveText style={looks.value}>{year}</ResponsiveText>
        </ResponsiveText>
      )
    );
  };
  const details = [
    ...[texts.HotelCheckIn, from.date, from.time, texts.HotelCheckOut, to.date, to.time, nights],
    ...[texts.HotelCheckInConfirmation, confirmation, texts.NumberOfRooms, numberOfRooms],
  ];
  return (
    <InfoBlock {...props} spokenTexts={[hotel.hotelFullName, hotel.address, ...(collapse ? [] : details)]}>
      <InfoGroup>
        <ResponsiveText style={looks.name}>{hotel.hotelFullName}</ResponsiveText>
        <ResponsiveText style={looks.label}>{hotel.address}</ResponsiveText>
      </InfoGroup>
      {!collapse && (
        <InfoGroup>
          <Ends textStyle={looks.label} start={texts.HotelCheckIn} end={texts.HotelCheckOut} />
          <Ends textStyle={looks.strong} start={day(hotel.checkInDate)} end={day(hotel.checkOutDate)} />
          <Ends textStyle={looks.value} start={from.time} end={to.time}>
            <View style={styles.nights}>
              <DashIcon />
              <ResponsiveText style={looks.label}>{nights}</ResponsiveText>
              <DashIcon />
            </View>
          </Ends>
        </InfoGroup>
      )}
      {!collapse && (
        <InfoGroup>
          <Ends textStyle={looks.label} start={texts.HotelCheckInConfirmation} end={texts.NumberOfRooms} />
          <Ends
            textStyle={looks.strong}
            start={confirmation}
            end={<ResponsiveText style={looks.count}>{numberOfRooms}</ResponsiveText>}
          />
        </InfoGroup>
      )}
    </InfoBlock>
  );
}

/** Like `HotelInfo`, with the hotel's picture and the number of guests. */
export function HotelInfoV2({ collapse, ...props }: InfoProps) {
  const { looks, texts, hotel } = useHotel(props);
  const from = getDateTimeStampsV2(hotel.checkInDate);
  const to = getDateTimeStampsV2(hotel.checkOutDate);
  const confirmation = confirmationOf(hotel.confirmationNumber);
  const guests = [withColon(texts.HotelCardNoOfGuestsLabel), hotel.totalNumberOfGuests ?? 0] as const;
  const rooms = [withColon(texts.HotelCardRoomsLabel), hotel.numberOfRooms ?? 0] as const;
  const count = ([label, number]: typeof guests) => (
    <ResponsiveText style={looks.text}>
      <ResponsiveText style={[looks.text, styles.countLabel]}>{label}</ResponsiveText> {number}
    </ResponsiveText>
  );
  const details = [
    ...[texts.HotelCardCheckInLabel, from.date, from.time, texts.HotelCardCheckOutLabel, to.date, to.time],
    ...[texts.HotelCardCheckInConfirmationLabel, confirmation],
  ];
  return (
    <InfoBlock
      {...props}
      spokenTexts={[
        hotel.name,
        hotel.address,
        guests.join(' '),
        rooms.join(' '),
        ...(collapse ? [] : details),
      ]}
    >
      <View style={styles.counts}>
        {count(guests)}
        <View style={styles.dot} />
        {count(rooms)}
      </View>
      <InfoHead picture={hotel.mainImageURL} resizeMode="cover" title={hotel.name} text={hotel.address} />
      {!collapse && (
        <InfoGroup>
          <Ends
            textStyle={looks.text}
            start={texts.HotelCardCheckInLabel}
            end={texts.HotelCardCheckOutLabel}
          />
          <Ends textStyle={looks.textStrong} start={from.time} end={to.time} />
          <Ends textStyle={looks.date} start={from.date} end={to.date} />
        </InfoGroup>
      )}
      {!collapse && (
        <ResponsiveText style={looks.text}>
          {texts.HotelCardCheckInConfirmationLabel}{' '}
          <ResponsiveText style={looks.textStrong}>{confirmation}</ResponsiveText>
        </ResponsiveText>
      )}
    </InfoBlock>
  );
}

const styles = StyleSheet.create({
  nights: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(4) },
  counts: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
  countLabel: { fontWeight: '600' },
  dot: { width: normalize(4), height: normalize(4), borderRadius: normalize(2), backgroundColor: '#000000' },
});
