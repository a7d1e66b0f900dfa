import type { Ref } from 'react';
import { View } from 'react-native';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import type { LegValues, WidgetPlace } from '../../search/form/BaseWidget';
import { hotelCarSearch } from '../../search/links/productSearches';
import type { StoredLocation } from '../../search/links/storedSearches';
import type { ProductForm, ProductProps } from '../fields/ProductWidget';
import { type RoomsState, RoomsWidget } from '../fields/RoomsWidget';
import { useCollapsing } from '../fields/useCollapsing';
import { HotelFields } from '../hotel/HotelFields';
import { lastPackage } from './lastPackage';
import { roomRules } from './roomRules';

/** The place as it was suggested, which the package is searched by. */
export type PackageStay = RoomsState & { item: StoredLocation | null };

/** The hotel of a package with a car. The package reads what is chosen here, checks it and searches. */
export class VacationHotelWidget extends RoomsWidget<ProductProps, PackageStay> {
  constructor(props: ProductProps) {
    super(props);
    this.state = { ...this.state, autoHashValue: 'dvHotelAutosuggest', item: null };
  }

  override update(changes: Partial<PackageStay>, done?: () => void): void {
    super.update(changes, done);
  }

  protected form(): ProductForm {
    const texts = widgetTexts();
    return {
      type: 'HOTEL',
      isHotel: true,
      placeTitles: [texts.PackageWhere, texts.PackageWhere],
      placeholders: [texts.EnterDestination, texts.EnterDestination],
      dayTitles: [texts.SelectCheckInDate, texts.SelectCheckOutDate],
    };
  }

  override componentDidMount(): void {
    super.componentDidMount();
    void this.fillSearchDetailsFromLS();
  }

  async fillSearchDetailsFromLS(): Promise<void> {
    const last = await lastPackage(hotelCarSearch.key, ['HC']);
    if (last) this.update({ ...last.form, item: last.item });
  }

  override updateSegments<Kind extends keyof LegValues>(
    index: number,
    kind: Kind,
    value: LegValues[Kind],
    done?: () => void,
  ): void {
    super.updateSegments(index, kind, value, done);
    if (kind === 'FROM') this.update({ item: value as WidgetPlace });
  }

  /** The rooms are left by their own buttons. */
  override onRequestClose(): void {
    this.update({ showLocationFields: false, showCal: false });
  }

  override render() {
    const { clearAll } = this;
    const texts = widgetTexts();
    return (
      <View>
        {this.props.IsWidgetCollapsible ? (
          this.renderCollapsed()
        ) : (
          <HotelFields state={this.state} on={this} placeholder={texts.PackageDestination} />
        )}
        {this.renderPages(this.roomsPage(texts.HotelRooms, roomRules('HC'), { clearAll }))}
      </View>
    );
  }
}

type PackageHotelProps = ProductProps & { ref?: Ref<VacationHotelWidget> };

/** As the package form mounts it. */
export default function ConnectedPackageHotel(props: PackageHotelProps) {
  return <VacationHotelWidget {...props} {...useCollapsing()} />;
}
