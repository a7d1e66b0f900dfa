import { type Ref, useImperativeHandle } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { arrowsBetween } from '../../common/ui/keys';
import { SheetHeading } from '../../common/ui/Sheet';
import { ValidationErrors } from '../fields/ValidationErrors';
import type { LocationFieldsView } from '../form/BaseWidget';
import { AutoSuggest } from './AutoSuggest';
import type { PlaceField, ProductType, SuggestKind } from './placeTypes';
import { suggestStyles } from './suggestStyles';
import { type LocationFieldsLogic, useLocationFields } from './useLocationFields';

export type LocationFieldsProps = LocationFieldsLogic & {
  show?: boolean;
  segIndex: number;
  /** Offers both fields instead of `field` alone. */
  showReturn?: boolean;
  placeholders: [origin: string, destination: string];
  /** Offers recent and top places. */
  resentTopVal?: boolean;
  ref?: Ref<LocationFieldsView>;
};

const kinds: Record<ProductType, SuggestKind> = {
  AIR: 'air',
  HOTEL: 'hotel',
  CAR: 'car',
  DYNAMIC_PACKAGE: 'vacation',
};

/** Returns the text of a field. A flight leg has both places, a leg of any other product only one. */
function textOf({ type, segments, segIndex }: LocationFieldsProps, field: PlaceField): string | undefined {
  if (type !== 'AIR') return segments[field === 'FROM' ? 0 : 1]?.originText;
  return segments[segIndex]?.[field === 'FROM' ? 'originText' : 'destinationText'];
}

function Fields(props: LocationFieldsProps) {
  const { field: focused, type, segIndex, showReturn, placeholders } = props;
  const { card } = useColors();
  const screen = useLocationFields(props);
  const { closeFlightTrip } = screen;
  useImperativeHandle(props.ref, () => ({ closeFlightTrip }), [closeFlightTrip]);

  const renderAutosuggest = (field: PlaceField) => (
    <View
      key={`${field}${screen.refusals}`}
      {...(field === focused && arrowsBetween(['button'], true))}
      style={[
        suggestStyles.autoSuggest,
        showReturn && styles[field],
        // The focused field extends to the bottom, because its list is below both fields.
        field === focused && styles.open,
      ]}
    >
      <AutoSuggest
        subType={kinds[type]}
        field={field}
        focused={focused}
        segIndex={segIndex}
        searchtext={textOf(props, field)}
        title={props.headerTitles[field === 'FROM' ? 0 : 1]}
        placeholder={placeholders[field === 'FROM' ? 0 : 1]}
        extraProps={{ id: `${field.toLowerCase()}${segIndex}` }}
        showReturn={showReturn}
        resentTopVal={props.resentTopVal}
        tripClick={props.tripClick}
        getSuggestions={screen.getSuggestionsNative}
        onSelection={screen.onSelection}
        renderHeaderSection={screen.renderHeaderSection}
      />
    </View>
  );

  return (
    <View
      style={[styles.screen, { backgroundColor: card }]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => Keyboard.dismiss()}
    >
      <SheetHeading title={screen.headerTitle} onClose={() => closeFlightTrip(true)} />
      <ValidationErrors errors={screen.errors} isModal clearErrors={screen.clearErrors} />
      <View style={styles.body}>
        {showReturn ? (['FROM', 'TO'] as const).map(renderAutosuggest) : renderAutosuggest(focused)}
      </View>
    </View>
  );
}

/** Full-screen picker for the places of a search, used by all search widgets. */
export const LocationFields = (props: LocationFieldsProps) => (props.show ? <Fields {...props} /> : null);

const FIELD_PITCH = 59;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: { flex: 1, marginTop: 15, marginHorizontal: 8 },
  FROM: { position: 'absolute', top: 0, left: 0, right: 0 },
  TO: { position: 'absolute', top: FIELD_PITCH, left: 0, right: 0 },
  open: { bottom: 0, flexGrow: 1, paddingBottom: 0 },
});
