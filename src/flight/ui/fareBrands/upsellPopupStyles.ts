import { StyleSheet } from 'react-native';

const GREY = '#73767f';

/** The sheet of the pop-ups that compare the brands of a fare. */
export const upsellPopupStyles = StyleSheet.create({
  checkIcon: { color: '#00ab53' },
  checkIconGrey: { color: GREY },
  closeIcon: { color: '#c61212' },
  iconGrey: { color: GREY },
  dollarIcon: { color: GREY, fontSize: 14, fontWeight: 'bold' },
  upsellModal: { flex: 1 },
  upsellPopupWrap: { padding: 12, gap: 12 },
  upgradeBox: {
    borderRadius: 4,
    shadowColor: 'black',
    shadowOpacity: 0.2,
    shadowRadius: 3,
    shadowOffset: { width: 0, height: 1 },
    elevation: 3,
  },
  upsellPopupHeader: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 12,
  },
  upsellPopupHeaderText: { color: 'white', fontSize: 16, fontWeight: 'bold' },
  popupClose: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  closeBtnIcon: { color: 'white' },
  basicEcoHeader: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ccc',
  },
  headingMain: { width: '58%', flexDirection: 'row', alignItems: 'center' },
  priceHeadingMain: { flex: 1, alignItems: 'flex-end' },
  blueButton: {
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  blueButtonText: { fontSize: 16, fontWeight: 'bold', color: '#006ee3' },
  upgradeButton: {
    minHeight: 44,
    borderRadius: 4,
    backgroundColor: '#ff4600',
    alignItems: 'center',
    justifyContent: 'center',
  },
  upgradeButtonText: { fontSize: 19, fontWeight: 'bold', textAlign: 'center', color: 'white' },
  benfitsRow: { flexDirection: 'row', gap: 8 },
  benfitsRowIcon: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  chevronIcon: { color: GREY },
  deltaArrow: { marginLeft: 'auto', marginRight: 8 },
});
