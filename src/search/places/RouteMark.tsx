import { View } from 'react-native';
import { skinStyles } from '../skins/widgetSkin';
import { Drawing } from './placeDrawings';
import type { PlaceField } from './placeTypes';
import { suggestStyles } from './suggestStyles';

/** The mark of one end of the way, with its half of the line that joins both ends. */
export const RouteMark = ({ field }: { field: PlaceField }) => {
  const isOrigin = field === 'FROM';
  return (
    <>
      <View
        style={[
          isOrigin ? suggestStyles.iconStyleFrom : suggestStyles.iconStyleTo,
          skinStyles.separatorLineStyle,
          { pointerEvents: 'none' },
        ]}
      />
      <View style={[suggestStyles.iconRadio, { pointerEvents: 'none' }]}>
        <Drawing name={isOrigin ? 'origin' : 'destination'} color={skinStyles.radioColor.color} size={16} />
      </View>
    </>
  );
};
