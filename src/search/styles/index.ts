export { dateFieldStyles } from './dateFieldStyles';
export { flightWidgetStyles } from './flightWidgetStyles';
export { searchWidgetStyles } from './searchWidgetStyles';
export { travelersStyles } from './travelersStyles';
export {
  widgetColorStyles,
  widgetCommonStyles,
  widgetFlexStyles,
  widgetFontStyles,
  widgetSpacingStyles,
} from './widgetCommonStyles';
export { widgetFormStyles } from './widgetFormStyles';
export { widgetModalStyles } from './widgetModalStyles';
export { widgetPlatform } from './widgetPlatform';
