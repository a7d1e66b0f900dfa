import type { ReactNode } from 'react';
import { View } from 'react-native';
import Calendar from '../../search/calendar/Calendar';
import { type CalendarKind, getHeaderTitle, widgetTexts } from '../../search/calendar/calendarTexts';
import { CollapsibleInput } from '../../search/fields/CollapsibleInput';
import { PageSheet } from '../../search/fields/PageSheet';
import { LocationFields } from '../../search/places/LocationFields';
import type { ProductType } from '../../search/places/placeTypes';
import { widgetCommonStyles } from '../../search/styles/widgetCommonStyles';
import type { useCollapsing } from './useCollapsing';
import type { FormOperations, FormState } from './useSearchForm';

/** What every form is given by the home screen. */
export type ProductProps = {
  /** The form is the visible one. */
  show?: boolean;
  /** The lists of places begin with recent and top ones. */
  resentTopVal?: boolean;
};

type Pair = readonly [first: string | undefined, second: string | undefined];

/** What tells the pages of hotels, cars and packages apart. Texts come anew with every drawing. */
export type ProductForm = CalendarKind & {
  type: ProductType;
  /** Above the place that is entered, and in its empty field. */
  placeTitles: Pair;
  placeholders: Pair;
  dayTitles: Pair;
  /** After the first place the second is asked for. */
  findNextField?: boolean;
};

type Dialog = { title?: string; page: string; body: ReactNode };

type FormPagesProps = Pick<ProductProps, 'resentTopVal'> & {
  form: ProductForm;
  state: FormState;
  on: Omit<FormOperations, 'read' | 'update' | 'fillIn'>;
  /** A page of the product's own comes before the places, and these before the days. */
  dialog?: Dialog | false;
  /** Where one row may stand for the whole form. */
  collapsing?: ReturnType<typeof useCollapsing>;
  /** What the phone's back button does where it is more than to close the page. */
  onRequestClose?(): void;
};

/** The page that is open over a form, on which places and days are chosen. */
export function FormPages({ state, dialog, onRequestClose, ...props }: FormPagesProps) {
  const { showCal, showLocationFields, calIndex, field } = state;
  const { dayTitles, placeTitles } = props.form;
  const places = () => ({
    title: placeTitles[field === 'TO' ? 1 : 0],
    page: field,
    body: <Places state={state} {...props} />,
  });
  const days = () => ({
    title: getHeaderTitle(calIndex, widgetTexts(), false, dayTitles),
    page: `day ${calIndex}`,
    body: showCal && <Days state={state} {...props} />,
  });
  const shown: Dialog = dialog || (showLocationFields ? places() : days());
  return (
    <PageSheet
      visible={Boolean(dialog) || showLocationFields || showCal}
      title={shown.title}
      page={shown.page}
      onRequestClose={onRequestClose ?? props.on.closePages}
    >
      {shown.body}
    </PageSheet>
  );
}

type PageProps = Pick<FormPagesProps, 'form' | 'state' | 'on' | 'collapsing' | 'resentTopVal'>;

function Places({ form, state, on, collapsing, resentTopVal }: PageProps) {
  const { type, placeTitles, placeholders, findNextField } = form;
  const { field, segIndex, segments, selectedDates } = state;
  /** After a choice the collapsed form opens. */
  const close = (isClosedByButton?: boolean) => {
    if (collapsing?.IsWidgetCollapsible && !isClosedByButton) {
      globalThis.collapsibleWidgetSeen = true;
      collapsing.closeCollapsedWidget();
    }
    on.closeLocationFields();
  };
  return (
    <LocationFields
      show
      type={type}
      headerTitles={[placeTitles[0] ?? '', placeTitles[1] ?? '']}
      placeholders={[placeholders[0] ?? '', placeholders[1] ?? '']}
      field={field}
      segments={segments}
      segIndex={segIndex}
      selectedDates={selectedDates}
      findNextField={findNextField}
      tripClick={on.tripClick}
      updateSegments={on.updateSegments}
      close={close}
      resentTopVal={resentTopVal}
    />
  );
}

function Days({ form: { dayTitles, isCar, isHotel }, state, on }: PageProps) {
  const { calIndex, segIndex, selIndex, selectedDates } = state;
  return (
    <Calendar
      isFromTo
      isCar={isCar}
      isHotel={isHotel}
      headerTitles={dayTitles}
      selectedDates={selectedDates}
      calIndex={calIndex}
      segIndex={segIndex}
      selIndex={selIndex}
      dateClicked={on.dateClicked}
      showCalendar={on.showCalendar}
      closeCalendar={on.hideCalendar}
      clearSelectedDates={on.clearSelectedDates}
    />
  );
}

/** One row that stands for the whole form until a place is chosen. */
export const CollapsedForm = ({ on }: { on: Pick<FormOperations, 'tripClick'> }) => (
  <View style={widgetCommonStyles.alignItemCenter}>
    <CollapsibleInput onTap={() => on.tripClick('FROM')} />
  </View>
);
