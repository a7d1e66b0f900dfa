import { StyleSheet, View } from 'react-native';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { CarFields } from '../car/CarFields';
import { CarWidgetShared } from '../car/CarWidgetShared';
import type { ProductForm } from '../fields/ProductWidget';

/** The car of a package with a hotel. It opens with the last car search; the package reads what is chosen here. */
export default class VacationCarWidget extends CarWidgetShared {
  protected form(): ProductForm {
    const texts = widgetTexts();
    return {
      type: 'CAR',
      isCar: true,
      placeTitles: [texts.PackagePickUpCity, texts.PackageDropOffCity],
      placeholders: [texts.PackagePickUp, texts.PackageDropOff],
      dayTitles: [texts.PackagePickUpDate, texts.PackageDropOffDate],
    };
  }

  override render() {
    const isElsewhere = !this.state.isSameDropoffLocation;
    return (
      <View style={!this.props.show && styles.hidden}>
        <CarFields
          state={this.state}
          on={this}
          toggle={{ text: widgetTexts().ChangeDropLoc, isOn: isElsewhere }}
        />
        {this.renderPages()}
      </View>
    );
  }
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
