import { StyleSheet, type ViewStyle } from 'react-native';
import { isIOS } from '../../../common/platformValues';
import { MEXICAN_PORTAL } from '../../../common/tables/portals';

const GREEN = '#00ab53';
/** Dark enough for small white text. */
const DEEP_GREEN = '#008040';
const POINTS = '#0216ca';

const frame: ViewStyle = {
  marginHorizontal: 8,
  marginVertical: 6,
  borderRadius: 8,
  borderWidth: 1,
  borderColor: '#d5d7de',
  shadowColor: 'black',
  shadowOpacity: 0.12,
  shadowRadius: 4,
  shadowOffset: { width: 0, height: 2 },
  elevation: 3,
};
const topCorners: ViewStyle = { borderTopLeftRadius: 7, borderTopRightRadius: 7 };
const greenNote = { color: '#2f7314', backgroundColor: '#e8f8d9' };
const greenChip = {
  color: 'white',
  backgroundColor: DEEP_GREEN,
  borderRadius: 4,
  overflow: 'hidden',
  paddingHorizontal: 4,
} as const;
const red = '#fe0402';
const triangle = (width: number, height: number): ViewStyle => ({
  position: 'absolute',
  width: 0,
  height: 0,
  borderLeftWidth: width / 2,
  borderRightWidth: width / 2,
  borderLeftColor: 'transparent',
  borderRightColor: 'transparent',
  borderBottomWidth: height,
  transform: [{ rotate: '180deg' }],
});

/** Colours that depend on the brand or theme are added after these styles. */
export const listingStyles = {
  ...StyleSheet.create({
    rootFlex: { flex: 1 },

    contractWrapper: frame,
    contractWrapperSelected: { ...frame, backgroundColor: '#e8f7ff', borderColor: '#99dbff' },
    contractPaymentWrapper: {},
    contractContainer: { paddingHorizontal: 12, paddingTop: 12, paddingBottom: 10, borderRadius: 8 },
    contractGreenBorder: { borderWidth: 1, borderColor: GREEN },
    contractSuperSaverHeader: { ...topCorners, paddingHorizontal: 12, paddingVertical: 6 },
    recentlyViewed: {
      position: 'absolute',
      zIndex: 2,
      top: -12,
      left: 8,
      borderRadius: 4,
      backgroundColor: '#dfe3ec',
      paddingHorizontal: 6,
      paddingVertical: 2,
    },
    contractFooter: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 8 },
    contractFooterIR: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
    contractFooterIRText: { color: POINTS },
    flightDetailsLink: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },

    contractPriceContainer: { marginLeft: 8, zIndex: 1 },
    contractPriceContainerIR: { marginLeft: 8, zIndex: 1 },
    contractPrice: { flexDirection: 'row', alignItems: 'center', top: isIOS ? -4 : 0 },
    contractDisplayPrice: { color: '#006ee3', fontSize: 20, fontWeight: 'bold' },
    rewardsIconBasic: { marginLeft: 4 },

    contractTrip: { marginTop: 2, marginBottom: 10 },
    contractCol1: { minWidth: 72, alignItems: 'flex-end' },
    contractCol2: { flex: 1, minWidth: 80, paddingHorizontal: 10, paddingTop: 22 },
    contractCol3: { minWidth: 72, alignItems: 'flex-start' },
    contractOND: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 8 },
    contractNonStopLine: { height: 1, backgroundColor: '#9da1ae' },
    contractTravelTime: { position: 'absolute', left: 0, right: 0, top: -22, textAlign: 'center' },
    contractNonStop: { textAlign: 'center', marginTop: 2 },
    contractStopCircle: { top: isIOS ? -1 : -4 },
    contractCheckBox: { width: 18, height: 18, alignItems: 'center', justifyContent: 'center' },
    contractUnCheckBox: { width: 17, height: 17, borderWidth: 2, borderRadius: 2, backgroundColor: 'white' },
    contractAirline: { width: 30, height: 20 },

    contractGreenMark: greenChip,
    contractGreenMarkAlternate: { ...greenChip, fontWeight: 'bold' },
    connectingText: { ...greenNote, borderRadius: 4, overflow: 'hidden', paddingHorizontal: 4 },
    alternateHeaderText: greenNote,
    connectingAirport: { backgroundColor: '#e8f8d9' },
    alertRedMsg: { color: red },
    CarryBagIcon: { color: red, width: 14, height: 14 },
    TransitVisaIcon: { color: red, width: 14, height: 14 },
    contractGreenHeader: {
      ...topCorners,
      width: '100%',
      backgroundColor: DEEP_GREEN,
      paddingHorizontal: 12,
      paddingVertical: 6,
    },
    infoFilledIconGreenbar: { color: 'white', width: 14, height: 14 },
    dealsMsgContainer: {
      backgroundColor: '#f5f5f7',
      borderRadius: 4,
      paddingVertical: 8,
      paddingHorizontal: 12,
    },

    listingEachwayBanner: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: 8,
      marginBottom: 14,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 8,
      backgroundColor: '#e8f7ff',
      borderColor: '#006ee3',
    },
    triangleBottom: { ...triangle(16, 12), left: 12, bottom: -12, borderBottomColor: '#006ee3' },
    triangleBottomInner: { ...triangle(14, 10), left: 13, bottom: -10, borderBottomColor: '#e8f7ff' },
    eachWayHeadingTop: { paddingHorizontal: 12, paddingTop: 12 },
    eachWayHeadingBottom: { paddingHorizontal: 12, paddingBottom: 8 },

    tripDetails: { borderBottomWidth: 1, borderBottomColor: '#d5d7de', padding: 12 },
    contractFlightDetailAirline: { width: 43, height: 24, borderWidth: 1, borderColor: '#d5d7de' },
    circle: { width: 12, height: 12, borderWidth: 2, borderRadius: 6, borderColor: '#9da1ae' },
    circleSmall: { width: 2, height: 2, borderRadius: 1, margin: 3, backgroundColor: '#9da1ae' },
    circleLine: { flex: 1, width: 1, minHeight: 24, backgroundColor: '#9da1ae' },
    timeStopIcon: { width: 14, height: 14, marginRight: 4 },
    timeStopIcon2: { width: 12, height: 12 },
    flightLayover: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      backgroundColor: '#eeeff3',
      borderRadius: 14,
      paddingHorizontal: 12,
      paddingVertical: 6,
    },
    flightLayoverLine: {
      position: 'absolute',
      left: 0,
      right: 0,
      top: '50%',
      height: 1,
      backgroundColor: '#d5d7de',
    },
    flightDetailsCabin: { alignItems: 'flex-end', marginTop: 4 },
  }),

  /** Arrow beside the price. Placed lower where the price has a smaller font. */
  contractPriceArrow: (portal: number): ViewStyle => ({
    transform: [{ translateY: portal === MEXICAN_PORTAL ? 6 : 4 }, { translateX: -1 }],
  }),
  contractPriceArrowIR: (portal: number) => ({
    color: POINTS,
    transform: [{ translateY: portal === MEXICAN_PORTAL ? 6 : isIOS ? -4 : 0 }, { translateX: -1 }],
  }),
};
