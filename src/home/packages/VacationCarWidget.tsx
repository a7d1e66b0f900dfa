/*
 * Draws the car part of a hotel and car package from a form that its parent owns. State and
 * operations arrive through `car`, so the parent can check and search the same values that are
 * edited here. There is no search button in this section.
 */
import { StyleSheet, View } from 'react-native';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { CarFields } from '../car/CarFields';
import type { useCarForm } from '../car/useCarForm';
import { FormPages, type ProductForm, type ProductProps } from '../fields/FormPages';

function pages(): ProductForm {
  const texts = widgetTexts();
  return {
    type: 'CAR',
    isCar: true,
    placeTitles: [texts.PackagePickUpCity, texts.PackageDropOffCity],
    placeholders: [texts.PackagePickUp, texts.PackageDropOff],
    dayTitles: [texts.PackagePickUpDate, texts.PackageDropOffDate],
  };
}

type PackageCarProps = ProductProps & { car: ReturnType<typeof useCarForm> };

/**
 * `show` only switches a style, so the fields and their pages stay mounted while the section is
 * hidden.
 */
export function VacationCarWidget({ car: { state, on }, show, resentTopVal }: PackageCarProps) {
  // The toggle offers a different drop-off place, so it is the inverse of the stored flag:
  // isSameDropoffLocation true gives isOn false.
  const toggle = { text: widgetTexts().ChangeDropLoc, isOn: !state.isSameDropoffLocation };
  return (
    <View style={!show && styles.hidden}>
      <CarFields state={state} on={on} toggle={toggle} />
      <FormPages form={pages()} state={state} on={on} resentTopVal={resentTopVal} />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
