import { isIOS } from '../../../common/platformValues';

export const fontStyles = {
  textXXS: { fontSize: 10 },
  textXS: { fontSize: 11 },
  textSM: { fontSize: 12 },
  textMD: { fontSize: 13 },
  textLG: { fontSize: 14 },
  textLBase: { fontSize: 15 },
  textBase: { fontSize: 16 },
  textXL: { fontSize: 18 },
  textXXL: { fontSize: 22 },
  textXXXL: { fontSize: 24 },
  textStyleBold: { fontFamily: isIOS ? 'SF Pro Display Bold' : 'InterBold' },
  textStyleRegular: { fontFamily: isIOS ? 'SF Pro Display Regular' : 'InterRegular' },
  textStyleLight: { fontFamily: isIOS ? 'SF Pro Text Light' : 'InterLight' },
};
