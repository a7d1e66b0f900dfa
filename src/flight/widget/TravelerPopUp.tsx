import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { PressArea } from '../../common/ui/PressArea';
import { ValidationErrors } from '../../search/fields';
import { PageSheet, SheetFooter, SheetHeader } from '../../search/fields/PageSheet';
import type { FlightSearchDetails, TravelerType } from '../../search/form/flightForm';
import { searchWidgetStyles, widgetModalStyles } from '../../search/styles';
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
  return (
    <PageSheet visible page="travelers">
      <SheetHeader title={texts?.ClassTraveler} onClose={() => toggleTraveler(false, false)} />
      <ScrollView style={widgetModalStyles.modalContent} overScrollMode="never" bounces={false}>
        <View style={searchWidgetStyles.paxClassOuterContainer}>
          <View role="radiogroup" style={searchWidgetStyles.paxClassContainer}>
            {cabins.map(({ value, text }) => {
              const isActive = String(value) === String(form.serviceClass);
              return (
                <PressArea
                  key={value}
                  onPress={() => props.updateServiceClass(value)}
                  role="radio"
                  aria-checked={isActive}
                  style={[
                    searchWidgetStyles.PaxClassBtnStyle,
                    skinStyles.PaxClassBtnStyle,
                    isActive && [
                      searchWidgetStyles.PaxClassBtnStyleActive,
                      skinStyles.PaxClassBtnStyleActive,
                    ],
                  ]}
                >
                  <Text
                    style={[
                      searchWidgetStyles.PaxClassLabelStyle,
                      isActive ? searchWidgetStyles.PaxClassLabelStyleActive : skinStyles.PaxClassLabelStyle,
                    ]}
                  >
                    {text}
                  </Text>
                </PressArea>
              );
            })}
          </View>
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
