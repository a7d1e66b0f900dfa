/*
 * Shows the sheet in which the traveller picks a cabin class and the number and ages of
 * travellers. It holds no values of its own: changes go out through the props at once and come
 * back in `form` and `errors`. Closing the sheet therefore undoes nothing, and confirming only
 * asks for a check before it closes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SheetHeading } from '../../common/ui/Sheet';
import { TapArea } from '../../common/ui/TapArea';
import { CabinChoices } from '../../search/fields/CabinChoices';
import { PageSheet, SheetFooter } from '../../search/fields/PageSheet';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import type { FlightSearchDetails, TravelerType } from '../../search/form/flightForm';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { widgetModalStyles } from '../../search/styles/widgetModalStyles';
import { TravelersInfo } from './TravelerSelector';

type TravelerPopUpProps = {
  form: FlightSearchDetails;
  errors: readonly string[];
  updateServiceClass(serviceClass: number): void;
  onChange(type: TravelerType, count: number): void;
  /**
   * Takes the ages of all children, not just the changed one, as FlightWidgetShared replaces the
   * whole list.
   */
  updateChildAges(ages: (number | string)[]): void;
  toggleTraveler(show: boolean, validate?: boolean): void;
  resetTravel(): void;
};

function isDefaultParty({ serviceClass, travelers }: FlightSearchDetails): boolean {
  const { adults, child, seniors } = travelers;
  // True for exactly one adult in class 1: with `adults` at 1, a total of at most 1 leaves no room
  // for others. One adult and one child make 2, so clearing is offered. `Number` lets the class be
  // a string as well.
  return Number(serviceClass) === 1 && adults === 1 && adults + child + seniors <= 1;
}

export function TravelerPopUp(props: TravelerPopUpProps) {
  const { form, errors, toggleTraveler } = props;
  const { seperator } = useFormSkin();
  const texts = globalThis.iLn?.WidgetResources;
  // Leaves without a check, so the sheet can be closed even while errors are showing. Confirming
  // passes `validate` as true instead, and FlightWidgetShared then keeps the sheet open if it
  // finds errors.
  const leave = () => toggleTraveler(false, false);
  // The errors stand outside the scroll view, directly above the footer, so they stay in sight
  // however far the list is scrolled.
  return (
    <PageSheet visible title={texts?.ClassTraveler} page="travelers" onRequestClose={leave}>
      <SheetHeading title={texts?.ClassTraveler} onClose={leave} />
      <ScrollView style={widgetModalStyles.modalContent} overScrollMode="never" bounces={false}>
        <View style={searchWidgetStyles.paxClassOuterContainer}>
          <CabinChoices serviceClass={form.serviceClass} onChange={props.updateServiceClass} />
        </View>
        <TapArea accessible={false} tabIndex={-1} onPress={() => toggleTraveler(true, true)}>
          <View style={[styles.separator, seperator]} />
          <TravelersInfo
            flightSearchDetail={form}
            onChange={props.onChange}
            updateChildAges={props.updateChildAges}
          />
        </TapArea>
      </ScrollView>
      {errors.length > 0 && (
        <View style={styles.errors}>
          <ValidationErrors errors={errors} />
        </View>
      )}
      <SheetFooter
        clearText={texts?.ClearAll}
        confirmText={texts?.Confirm}
        canClear={!isDefaultParty(form)}
        onClear={props.resetTravel}
        onConfirm={() => toggleTraveler(false, true)}
      />
    </PageSheet>
  );
}

/**
 * Only the separator's size is set here; the skin's `seperator` style is laid over it.
 */
const styles = StyleSheet.create({
  separator: { height: 2, marginBottom: 8 },
  errors: { paddingHorizontal: 16, paddingTop: 10 },
});
