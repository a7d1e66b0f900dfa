/*
 * Turns an extra's description into ticked lines, one for each point that has text.
 */
import { memo } from 'react';
import type { TextStyle } from 'react-native';
import { Markup } from '../../../../common/text/markup';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { getFormattedPointsForTripAdd } from '../../../domain/tripAdd/tripAddOffer';
import { TickPoint } from './TickPoint';

export const TripAddDescription = memo(function TripAddDescription({
  Description,
  style,
}: {
  Description?: string;
  style: TextStyle;
}) {
  // Trimming comes before the empty check, so a point of only spaces is dropped instead of showing
  // as a lone full stop: `' Fast '` and `' '` give one line, `Fast.`
  const points = getFormattedPointsForTripAdd(Description)
    .map((point) => point.trim())
    .filter(Boolean);
  return points.map((point) => (
    <TickPoint key={point}>
      <ResponsiveText style={style}>
        <Markup text={`${point}.`} />
      </ResponsiveText>
    </TickPoint>
  ));
});
