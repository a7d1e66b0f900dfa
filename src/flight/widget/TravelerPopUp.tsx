import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Choices } from '../../common/ui/Choices';
import { SheetHeading } from '../../common/ui/Sheet';
import { PageSheet, SheetFooter } from '../../search/fields/PageSheet';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import type { FlightSearchDetails, TravelerType } from '../../search/form/flightForm';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { widgetModalStyles } from '../../search/styles/widgetModalStyles';
import { skinStyles } from '../ui/skins/widgetSkin';
import { TravelersInfo } from './TravelerSelector';

export type CabinClass = { value: number; text?: string };

type TravelerPopUpProps = {
  form: FlightSearchDetails;
  cabins: readonly CabinClass[];
  errors: readonly string[];
  updateServiceClass(serviceClass: number): void;
  onChange(type: TravelerType, count: number): void;
  updateChildAges(ages: (number | string)[]): void;
  toggleTraveler(show: boolean, validate?: boolean): void;
  resetTravel(): void;
};

function isDefaultParty({ serviceClass, travelers }: FlightSearchDetails): boolean {
  const { adults, child, seniors } = travelers;
  return Number(serviceClass) === 1 && adults === 1 && adults + child + seniors <= 1;
}

/** Who travels, and in which cabin. */
export function TravelerPopUp(props: TravelerPopUpProps) {
  const { form, cabins, errors, toggleTraveler } = props;
  const texts = globalThis.iLn?.WidgetResources;
  const leave = () => toggleTraveler(false, false);
  return (
    <PageSheet visible title={texts?.ClassTraveler} page="travelers" onRequestClose={leave}>
      <SheetHeading title={texts?.ClassTraveler} onClose={leave} />
      <ScrollView style={widgetModalStyles.modalContent} overScrollMode="never" bounces={false}>
        <View style={searchWidgetStyles.paxClassOuterContainer}>
          <Choices
            label={texts?.Cabin ?? ''}
            choices={cabins.map(({ value, text = '' }) => ({ value, label: text }))}
            value={Number(form.serviceClass)}
            onChange={props.updateServiceClass}
            style={searchWidgetStyles.paxClassContainer}
            choiceStyle={(isActive) => [
              searchWidgetStyles.PaxClassBtnStyle,
              skinStyles.PaxClassBtnStyle,
              isActive && [searchWidgetStyles.PaxClassBtnStyleActive, skinStyles.PaxClassBtnStyleActive],
            ]}
            draw={({ label }, isActive) => (
              <Text
                style={[
                  searchWidgetStyles.PaxClassLabelStyle,
                  isActive ? searchWidgetStyles.PaxClassLabelStyleActive : skinStyles.PaxClassLabelStyle,
                ]}
              >
                {label}
              </Text>
            )}
          />
        </View>
        <Pressable accessible={false} tabIndex={-1} onPress={() => toggleTraveler(true, true)}>
          <View style={[styles.separator, skinStyles.seperator]} />
          <TravelersInfo
            flightSearchDetail={form}
            onChange={props.onChange}
            updateChildAges={props.updateChildAges}
          />
        </Pressable>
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

const styles = StyleSheet.create({
  separator: { height: 2, marginBottom: 8 },
  errors: { paddingHorizontal: 16, paddingTop: 10 },
});
