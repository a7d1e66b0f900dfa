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

/** Props that every form gets from the home screen. */
export type ProductProps = {
  show?: boolean;
  /** Whether the lists of places begin with recent and top destinations. */
  resentTopVal?: boolean;
};

type Pair = readonly [first: string | undefined, second: string | undefined];

/**
 * Differences between the hotel, car and package forms. Created on each render, so that the texts are in the current
 * language.
 */
export type ProductForm = CalendarKind & {
  type: ProductType;
  /** Titles above the entry of a place, and placeholders of its empty field. */
  placeTitles: Pair;
  placeholders: Pair;
  dayTitles: Pair;
  /** Asks for the second place as soon as the first one is chosen. */
  findNextField?: boolean;
};

type Dialog = { title?: string; page: string; body: ReactNode };

type FormPagesProps = Pick<ProductProps, 'resentTopVal'> & {
  form: ProductForm;
  state: FormState;
  on: Omit<FormOperations, 'read' | 'update' | 'fillIn'>;
  /** Additional page of the product, such as the choice of rooms. Shown instead of the pages for places and dates. */
  dialog?: Dialog | false;
  /** Only for forms that can be collapsed into one row. */
  collapsing?: ReturnType<typeof useCollapsing>;
  /** Replaces the default action of the phone's back button, which closes the page. */
  onRequestClose?(): void;
};

/** Page that opens over a form to choose a place or a date. */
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
  const shownDialog: Dialog = dialog || (showLocationFields ? places() : days());
  return (
    <PageSheet
      visible={Boolean(dialog) || showLocationFields || showCal}
      title={shownDialog.title}
      page={shownDialog.page}
      onRequestClose={onRequestClose ?? props.on.closePages}
    >
      {shownDialog.body}
    </PageSheet>
  );
}

type PageProps = Pick<FormPagesProps, 'form' | 'state' | 'on' | 'collapsing' | 'resentTopVal'>;

function Places({ form, state, on, collapsing, resentTopVal }: PageProps) {
  const { type, placeTitles, placeholders, findNextField } = form;
  const { field, segIndex, segments, selectedDates } = state;
  /** Closes the entry of places. If a place was chosen, also expands a collapsed form. */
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

/** Single row shown instead of the whole form until a place is chosen. */
export const CollapsedForm = ({ on }: { on: Pick<FormOperations, 'tripClick'> }) => (
  <View style={widgetCommonStyles.alignItemCenter}>
    <CollapsibleInput onTap={() => on.tripClick('FROM')} />
  </View>
);
