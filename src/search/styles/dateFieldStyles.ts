/*
 * Defines fixed styles for form field boxes, with a separate style for each corner so that boxes
 * joined into a card can round just its outer corners.
 */
import { StyleSheet } from 'react-native';
import { widgetColors } from '../skins/widgetColors';

const RADIUS = 10;
/**
 * The hidden overflow clips a box's content, such as a background, to the rounded corners.
 */
const box = { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' } as const;

/** Boxes of form fields, and styles that join several boxes into one card. */
export const dateFieldStyles = StyleSheet.create({
  container: { ...box, minHeight: 48, paddingVertical: 4 },
  dateContainer: { ...box, minHeight: 52, paddingVertical: 4 },
  topLeftContainerRadius: { borderTopLeftRadius: RADIUS },
  topRightContainerRadius: { borderTopRightRadius: RADIUS },
  bottomLeftContainerRadius: { borderBottomLeftRadius: RADIUS },
  bottomRightContainerRadius: { borderBottomRightRadius: RADIUS },
  dividerBottom: { borderBottomWidth: 0.5 },
  dividerColor: { borderColor: widgetColors.glisteningGrey },
});
