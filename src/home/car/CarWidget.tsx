import { askVariation } from '../../common/askExperiment';
import { MAIN_PORTAL } from '../../common/tables/portals';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { bindOperations } from '../../search/form/BaseWidget';
import { openSearchPage } from '../../search/links/handOff';
import { carSearch } from '../../search/links/productSearches';
import { FormPage, SearchButton } from '../fields/FormFields';
import type { ProductForm, ProductProps } from '../fields/ProductWidget';
import { asStored, keepSearch } from '../fields/savedSearches';
import { validateSearchParams } from '../fields/searchChecks';
import { useCollapsing } from '../fields/useCollapsing';
import { CarFields } from './CarFields';
import { CarWidgetShared } from './CarWidgetShared';

/** The search for a rental car. */
export class CarWidget extends CarWidgetShared {
  constructor(props: ProductProps) {
    super(props);
    bindOperations<CarWidget>(this, ['search']);
  }

  override componentDidMount(): void {
    super.componentDidMount();
    if (globalThis.PORTAL_ID === MAIN_PORTAL) void askVariation('recent_top_search', 'control');
  }

  protected form(): ProductForm {
    const texts = widgetTexts();
    return {
      type: 'CAR',
      isCar: true,
      placeTitles: [texts.ChoosePickUpLocation, texts.ChooseDropOffLocation],
      placeholders: [texts.PickUpCityAirportZip, texts.DropOffCityAirportZip],
      dayTitles: [texts.SelectPickUpDate, texts.SelectDropOffDate],
    };
  }

  search(): void {
    logGA4Event({ Category: 'searchwidget', Action: 'clicked' });
    const search = { ...asStored(this.state), searchType: 'cars' };
    const { errors, initiateSearch } = validateSearchParams('CAR', {
      segments: search.segments,
      isSame: this.state.isSameDropoffLocation,
    });
    if (!initiateSearch) {
      this.update({ widgetErrors: errors });
      return;
    }
    logEvent(widgetEvents.carWidgetSearchClick);
    logGA4Event({ Category: 'validsearch', Action: 'initiated' });
    void keepSearch(carSearch.key, 'CARS', search);
    openSearchPage(carSearch.pathname, carSearch.address(search, carSearch.linkText(search)));
  }

  override render() {
    const texts = widgetTexts();
    const { isSameDropoffLocation } = this.state;
    return (
      <FormPage show={this.props.show}>
        {this.renderErrors()}
        {this.props.IsWidgetCollapsible ? (
          this.renderCollapsed()
        ) : (
          <>
            <CarFields
              state={this.state}
              on={this}
              toggle={{ text: texts.SameDrop, isOn: isSameDropoffLocation }}
            />
            <SearchButton text={texts.SearchCars} onPress={this.search} />
          </>
        )}
        {this.renderPages()}
      </FormPage>
    );
  }
}

/** As the home screen mounts it. */
export function ConnectedCarWidget(props: ProductProps) {
  return <CarWidget {...props} {...useCollapsing()} />;
}

export default ConnectedCarWidget;
