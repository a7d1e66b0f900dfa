import { StyleSheet, View } from 'react-native';
import { writeClock } from '../../../common/time/moments';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useKitColors } from '../../../kit/theme/look';
import { TaxiMode } from '../../domain/vocabulary/taxi';
import { Id } from '../../shell/elementIds';
import { CalendarIcon } from '../kit/form/fieldIcons';
import { FormField } from '../kit/form/TripsFormField';
import type { Moment, Side } from './taxiRecords';
import { isReturnTooEarly, pickerModes, travelerValidator } from './taxiRules';
import type { TaxiFormHandlers } from './useTaxiForm';

type TextName = keyof typeof globalThis.iLn.SelfServeResources;
type Row<Name> = { id: string; name: Name; label: TextName; placeholder: TextName };

const places: (Row<Side> & { group: string })[] = [
  {
    group: Id.PICK_UP_FIELD_GROUP,
    id: Id.PICK_UP_LOCATION_FIELD,
    name: 'pickUp',
    label: 'AirportTaxiPickupLocationLabel',
    placeholder: 'AirportTaxiPickupPlaceholder',
  },
  {
    group: Id.DROP_OFF_FIELD_GROUP,
    id: Id.DROP_OFF_LOCATION_FIELD,
    name: 'dropOff',
    label: 'AirportTaxiDropoffLocationLabel',
    placeholder: 'AirportTaxiDropoffPlaceholder',
  },
];
const pickUp: Row<Moment>[] = [
  {
    id: Id.PICK_UP_DATE_FIELD,
    name: 'pickUpDate',
    label: 'AirportTaxiPickupDateLabel',
    placeholder: 'AirportTaxiPickupDatePlaceholder',
  },
  {
    id: Id.PICK_UP_TIME_FIELD,
    name: 'pickUpTime',
    label: 'AirportTaxiPickupTimeLabel',
    placeholder: 'AirportTaxiPickupTimePlaceholder',
  },
];
const returnPickUp: Row<Moment>[] = [
  {
    id: Id.RETURN_DATE_FIELD,
    name: 'returnDate',
    label: 'AirportTaxiReturnPickupDateLabel',
    placeholder: 'AirportTaxiReturnDatePlaceholder',
  },
  {
    id: Id.RETURN_TIME_FIELD,
    name: 'returnTime',
    label: 'AirportTaxiReturnPickupTimeLabel',
    placeholder: 'AirportTaxiReturnTimePlaceholder',
  },
];

export function TaxiFields({ taxi }: { taxi: TaxiFormHandlers }) {
  const texts = globalThis.iLn.SelfServeResources as Readonly<Record<string, string>>;
  const { Input } = useKitColors();
  const { sides, moments, mode, travelers, travelerError } = taxi.form;
  const pickerProps = ({ id, label, placeholder }: Row<string>, value?: string) => ({
    isLabelAnimated: true,
    label: texts[label],
    value: value || texts[placeholder],
    valueStyle: value ? undefined : { color: Input.Label },
    containerStyle: styles.picked,
    style: styles.field,
    numberOfLines: 2,
    testID: id,
  });
  const momentText = (name: Moment) =>
    moments[name].isChosen
      ? writeClock(moments[name].clock, pickerModes[name] === 'date' ? 'MMM DD, YYYY' : 'hh:mm A')
      : undefined;
  const errors: Partial<Record<Moment, string>> = {
    ...(taxi.pastPickUp && { [taxi.pastPickUp]: texts.AirportTaxiPickupPastError }),
    returnTime: isReturnTooEarly(taxi.form) ? texts.AirportTaxiReturnTooEarlyError : undefined,
  };
  const renderMoments = (group: string, rows: Row<Moment>[]) => (
    <View style={styles.group} testID={group}>
      {rows.map((row) => (
        <FormField
          key={row.id}
          {...pickerProps(row, momentText(row.name))}
          type="DATE_INPUT"
          modalInputType="DATE_PICKER"
          dropDownIcon={<CalendarIcon />}
          error={errors[row.name]}
          onPress={() => taxi.openMoment(row.name)}
        />
      ))}
    </View>
  );
  return (
    <>
      {places.map((row) => (
        <View key={row.id} style={styles.group} testID={row.group}>
          <FormField
            {...pickerProps(row, sides[row.name].text)}
            modalInputType="LOCATION_SEARCH"
            modalOpen={sides[row.name].visible}
            onPress={() => taxi.openPlaces(row.name)}
          />
        </View>
      ))}
      {renderMoments(Id.PICK_UP_TIMESTAMP_FIELD_GROUP, pickUp)}
      {mode === TaxiMode.ROUND_TRIP && renderMoments(Id.RETURN_TIMESTAMP_FIELD_GROUP, returnPickUp)}
      <View style={styles.group} testID={Id.TRAVELERS_FIELD_GROUP}>
        <FormField
          type="TEXT_INPUT"
          isLabelAnimated
          label={texts.AirportTaxiTravelersLabel}
          placeholder={texts.AirportTaxiTravelersPlaceholder}
          placeholderTextColor={Input.Label}
          value={travelers}
          error={(travelerError && travelerValidator(String(travelers))) || undefined}
          keyboardType="number-pad"
          onValueChange={taxi.onTravelerChange}
          containerStyle={[styles.box, styles.typed]}
          testID={Id.TRAVELERS_FIELD}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', gap: normalizeWidth(10) },
  field: { flex: 1, width: 'auto' },
  // Aligns typed text with the values of the other fields.
  typed: { paddingVertical: normalizeHeight(7) },
  box: { height: Math.max(52, normalizeHeight(52)) },
  // Grows with its text, because an address may be long.
  picked: {
    height: 'auto',
    minHeight: Math.max(52, normalizeHeight(52)),
    paddingVertical: normalizeHeight(6),
  },
});
