import { useEffect, useState } from 'react';
import { askVariation } from '../../common/askExperiment';
import { ignoreWhileRunning } from '../../common/async/ignoreWhileRunning';
import { MAIN_PORTAL } from '../../common/tables/portals';
import { useIsMounted } from '../../common/ui/useIsMounted';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { SearchButton } from '../../search/fields/SearchButton';
import { ValidationErrors } from '../../search/fields/ValidationErrors';
import { openSearchPage } from '../../search/links/handOff';
import { carSearch } from '../../search/links/productSearches';
import { FormPage } from '../fields/FormFields';
import { CollapsedForm, FormPages, type ProductForm, type ProductProps } from '../fields/FormPages';
import { asStored, saveLastSearch } from '../fields/lastSearch';
import { validateSearchParams } from '../fields/searchChecks';
import { useCollapsing } from '../fields/useCollapsing';
import { shownErrors } from '../fields/useSearchForm';
import { CarFields } from './CarFields';
import { type CarOperations, type CarState, useCarForm } from './useCarForm';

function pages(): ProductForm {
  const texts = widgetTexts();
  return {
    type: 'CAR',
    isCar: true,
    placeTitles: [texts.ChoosePickUpLocation, texts.ChooseDropOffLocation],
    placeholders: [texts.PickUpCityAirportZip, texts.DropOffCityAirportZip],
    dayTitles: [texts.SelectPickUpDate, texts.SelectDropOffDate],
  };
}

const findErrors = (state: CarState): string[] =>
  validateSearchParams('CAR', { segments: asStored(state).segments, isSame: state.isSameDropoffLocation })
    .errors;

function refuseIfInvalid(on: CarOperations): boolean {
  const hasErrors = findErrors(on.read()).length > 0;
  if (hasErrors) on.update({ isRefused: true });
  return hasErrors;
}

async function searchCar(on: CarOperations, isOpen: () => boolean): Promise<void> {
  logGA4Event({ Category: 'searchwidget', Action: 'clicked' });
  if (refuseIfInvalid(on)) return;
  await on.placesFound();
  // On a slow connection, the traveller may have changed or left the form in the meantime.
  if (!isOpen() || refuseIfInvalid(on)) return;
  const search = { ...asStored(on.read()), searchType: 'cars' };
  logEvent(widgetEvents.carWidgetSearchClick);
  logGA4Event({ Category: 'validsearch', Action: 'initiated' });
  void saveLastSearch(carSearch.key, 'CARS', search);
  openSearchPage(carSearch.pathname, carSearch.address(search, carSearch.linkText(search)));
}

export function CarWidget({ show, resentTopVal }: ProductProps) {
  const texts = widgetTexts();
  const { state, on } = useCarForm();
  const isOpen = useIsMounted();
  const [isBusy, setBusy] = useState(false);
  const [search] = useState(() =>
    ignoreWhileRunning(async () => {
      setBusy(true);
      await searchCar(on, isOpen).finally(() => setBusy(false));
    }),
  );
  const collapsing = useCollapsing();
  useEffect(() => {
    if (globalThis.PORTAL_ID === MAIN_PORTAL) void askVariation('recent_top_search', 'control');
  }, []);
  return (
    <FormPage show={show}>
      <ValidationErrors isModal errors={shownErrors(state, findErrors)} clearErrors={on.clearSegmentErrors} />
      {collapsing.IsWidgetCollapsible ? (
        <CollapsedForm on={on} />
      ) : (
        <>
          <CarFields
            state={state}
            on={on}
            toggle={{ text: texts.SameDrop, isOn: state.isSameDropoffLocation }}
          />
          <SearchButton text={texts.SearchCars} isBusy={isBusy} onPress={() => void search()} />
        </>
      )}
      <FormPages form={pages()} state={state} on={on} collapsing={collapsing} resentTopVal={resentTopVal} />
    </FormPage>
  );
}
