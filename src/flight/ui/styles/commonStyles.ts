import { StyleSheet } from 'react-native';
import { isAndroid, isIOS } from '../../../common/platformValues';
import { actionText } from '../../../common/ui/colors';
import { family } from '../../../common/ui/family';
import { colorStyles } from './colorStyles';
import { flexStyles } from './flexStyles';
import { fontStyles } from './fontStyles';
import { colors } from './namedColors';
import { spacingStyles } from './spacingStyles';

const WIDTHS = [
  5, 10, 13, 15, 17, 20, 25, 30, 35, 40, 45, 50, 60, 65, 70, 75, 78, 80, 85, 87, 90, 96, 100,
] as const;

/** Scales and shifts an icon, to align it with the text around it. */
const icon = (scale: number, translateY: number, translateX: number) => ({
  transform: [{ scale }, { translateY }, { translateX }],
});

// Lets a long text wrap to a second line.
const buttonText = { ...actionText, minHeight: 44, paddingVertical: 10 } as const;

/** Borders of a message bar. */
const bar = (border: string, left: string) => ({
  borderWidth: 1,
  borderColor: border,
  borderLeftWidth: 4,
  borderLeftColor: left,
});
const greenBar = {
  ...bar('#99ddba', '#00562a'),
  borderRadius: 4,
  padding: 8,
  paddingLeft: 40,
  marginBottom: 10,
};
const chevron = (color: string) =>
  ({
    position: 'absolute',
    right: 19,
    top: 23,
    width: 0,
    height: 0,
    borderTopWidth: 5,
    borderTopColor: color,
    borderLeftWidth: 5,
    borderLeftColor: 'transparent',
    borderRightWidth: 5,
    borderRightColor: 'transparent',
  }) as const;

export const commonStyles = StyleSheet.create({
  ...colorStyles,
  ...flexStyles,
  ...spacingStyles,
  ...fontStyles,

  textBold: { fontWeight: 'bold' },
  textUnderline: { textDecorationLine: 'underline' },
  textLeft: { textAlign: 'left' },
  textRight: { textAlign: 'right' },
  textCenter: { textAlign: 'center' },
  textCapitalize: { textTransform: 'capitalize' },
  textUpperCase: { textTransform: 'uppercase' },

  positionRelative: { position: 'relative' },
  positionAbsolute: { position: 'absolute' },
  flex1: { flex: 1 },
  height100: { height: '100%' },
  ...family('wid', WIDTHS, (n) => ({ width: `${n}%` as const })),

  popoverContent: {
    borderRadius: 4,
    width: 280,
    paddingVertical: 12,
    paddingRight: 26,
    marginTop: isAndroid ? -23 : 0,
  },
  popverarrowStyle: { marginTop: isAndroid ? -23 : 0 },
  popverarrowStyleFrequent: { marginTop: isAndroid ? -15 : 10 },

  infoFilledIcon: { ...icon(1.5, 2, 2), color: '#51555e' },
  subTotalFilledIcon: { ...icon(1.5, 3, 0), color: '#51555e' },
  recommendedinfoFilledIcon: { ...icon(1.5, isIOS ? 3 : 4, 0), color: '#51555e' },
  infoFilledIconBlue: icon(1.5, 4, 6),
  infoFilledIconBlue1: icon(1.5, isIOS ? 1 : 2, 0),
  infoFilledIconBlue2: icon(1.5, isIOS ? 4 : 2, 0),
  infoFilledIconGrayFilled: {
    transform: [{ translateX: 2 }, { translateY: 3 }, { scale: 1.3 }],
    color: '#767676',
  },
  messageGreenBarInfoIcon: { ...icon(1.3, 2, 2), color: colors.textGreen },
  popupclosebtnsize: { transform: [{ scale: 0.7 }], color: '#51555e' },
  popupclosebtnposition: { position: 'absolute', top: 4, right: 0 },
  touchableBlock: { transform: [{ translateY: isIOS ? 2 : 4 }] },
  touchableText: { marginTop: -4 },

  button: { ...buttonText, color: '#fff' },
  bookButton: { minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  buttonDisabled: { ...buttonText, color: '#ccc', fontSize: 16, textDecorationLine: 'underline' },
  buttonTertiary: { borderWidth: 1, borderColor: '#d0d0d0' },
  buttonTertiaryText: { ...buttonText, color: colors.themeColor },

  alertBarContainer: { ...bar('#FFDE80', '#E5AA01'), borderRadius: 4 },
  alertBarText: { color: '#664C00' },
  messageBar: {
    marginHorizontal: 10,
    backgroundColor: '#fff2cc',
    borderLeftWidth: 4,
    borderLeftColor: '#332600',
    borderRadius: 4,
    padding: 8,
    paddingLeft: 36,
  },
  messageBarIcon: { position: 'absolute', left: 8, top: 13 },
  messageBarText: { color: '#332600', fontSize: 14 },
  messageGreenBar: { ...greenBar, backgroundColor: '#e6f7ee' },
  messageGreenBarOutline: { ...greenBar, backgroundColor: '#fff' },
  messageGreenBarIcon: {
    position: 'absolute',
    left: 4,
    top: 2,
    color: colors.textGreen,
    transform: [{ scale: 0.6 }, { rotate: '180deg' }],
  },
  messageGreenBarText: { color: '#332600', fontSize: 14, lineHeight: 18 },
  messageBlueBar: {
    ...bar('#99dbff', '#004266'),
    backgroundColor: '#d8f0ff',
    borderRadius: 4,
    padding: 8,
    paddingLeft: 20,
    marginBottom: 10,
  },
  messageBlueBarText: { color: '#00314c', fontSize: 14, lineHeight: 16 },
  payBrightmessageBlueBar: {
    backgroundColor: 'transparent',
    borderRadius: 5,
    padding: 8,
    paddingLeft: 20,
    borderWidth: 1,
    borderColor: '#99dbff',
    marginBottom: 10,
  },

  reviewLoader: { position: 'absolute', width: '100%', top: 10, zIndex: 4 },
  reviewLoaderText: { textAlign: 'center', fontSize: 16, color: '#075485' },
  postBookingLoader: {
    position: 'absolute',
    width: '100%',
    bottom: 11,
    zIndex: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  goTop: { position: 'absolute', right: 10, zIndex: 20 },
  goToTopIcon: { padding: 10, backgroundColor: '#9d9d9d', borderRadius: 50, transform: [{ scale: 0.8 }] },
  strikeLine: {
    position: 'absolute',
    top: '60%',
    left: '-10%',
    width: '120%',
    height: 1,
    backgroundColor: '#9d9d9d',
  },

  selectChevron: chevron('#767676'),
  selectChevronBlue: chevron('#006ee3'),
  circle: {
    width: 4,
    height: 4,
    borderRadius: 4,
    position: 'absolute',
    top: 8,
    left: 4,
    backgroundColor: '#979797',
  },
  headerLogo: { position: 'relative', top: 3 },
  displayNone: { display: 'none', opacity: 0 },
});
