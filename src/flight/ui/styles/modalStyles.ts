import { StyleSheet } from 'react-native';

const card = { backgroundColor: 'white', borderRadius: 8 } as const;
const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
const cross = { color: 'white', transform: [{ scale: 0.8 }, { translateY: 2 }] };

export const modalStyles = StyleSheet.create({
  backDrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)' },
  modalSessionTimeOut: { margin: 0, padding: 0 },
  modalPopatTop: { ...card, padding: 16, alignItems: 'center', justifyContent: 'center' },
  modalPopatTop1: { ...card, padding: 16, alignItems: 'flex-start', justifyContent: 'flex-start' },
  filterCountContainer: { ...card, width: '90%', top: '15%', alignSelf: 'center', padding: 16 },
  modalPopupAtBottom: { ...card, position: 'absolute', bottom: 0, width: '100%', padding: 16 },
  successLineModal: {
    position: 'absolute',
    bottom: 16,
    width: '96%',
    alignSelf: 'center',
    padding: 12,
    borderRadius: 4,
    backgroundColor: '#313541',
  },
  closeBar: { borderLeftWidth: 1, borderLeftColor: 'white' },
  closeIcon: cross,
  errorClose: { ...cross, transform: [{ scale: 0.7 }, { translateY: 4 }] },
  CloseIconBackDrop: {
    ...circle(32),
    position: 'absolute',
    top: -14,
    right: -10,
    zIndex: 1,
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  CloseIconBack: {
    ...circle(26),
    backgroundColor: '#313541',
    alignItems: 'center',
    justifyContent: 'center',
  },
  refreshResultsIcon: { color: 'white', transform: [{ scale: 1.4 }] },
  refreshResultsIconBackDrop: {
    ...circle(72),
    position: 'absolute',
    top: -36,
    alignSelf: 'center',
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  refreshResultsIconBack: {
    ...circle(60),
    backgroundColor: '#006ee3',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
