import { View } from 'react-native';
import { useFormSkin } from '../skins/widgetSkin';
import { Drawing } from './placeDrawings';
import type { PlaceField } from './placeTypes';
import { suggestStyles } from './suggestStyles';

type RouteMarkProps = { field: PlaceField; isJoined?: boolean };

/**
 * Mark of the origin or the destination. If both fields are shown, also renders one half of the line between the marks.
 */
export const RouteMark = ({ field, isJoined }: RouteMarkProps) => {
  const { separatorLineStyle, radioColor } = useFormSkin();
  const isOrigin = field === 'FROM';
  return (
    <>
      {isJoined && (
        <View
          style={[
            isOrigin ? suggestStyles.iconStyleFrom : suggestStyles.iconStyleTo,
            separatorLineStyle,
            { pointerEvents: 'none' },
          ]}
        />
      )}
      <View style={[suggestStyles.iconRadio, { pointerEvents: 'none' }]}>
        <Drawing name={isOrigin ? 'origin' : 'destination'} color={radioColor.color} size={16} />
      </View>
    </>
  );
};
