import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { buildEnvironment } from '../../common/buildEnvironment';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { PresentScreen } from '../ui/PresentScreen';
import { isDarkSkin } from '../ui/skins/airSkin';
import { type DebugMenuProps, ScreenName } from './DebugMenuContent';

// `EXPO_PUBLIC_DEBUG_MENU` is set in builds for testers, but not in builds for travellers.
const isTestBuild = __DEV__ || process.env.EXPO_PUBLIC_DEBUG_MENU === '1';

export function DebugMenu({ page }: DebugMenuProps) {
  const [isOpen, setOpen] = useState(false);
  const { card, link } = useColors();
  return (
    <>
      <PressArea
        style={[styles.entry, { backgroundColor: card, borderColor: link }]}
        onPress={() => setOpen(!isOpen)}
      >
        <Text style={{ color: link }}>{` 🪲 ${isOpen ? 'HIDE' : 'SHOW'} DEBUG OPTIONS`}</Text>
      </PressArea>
      {isOpen && (
        <PresentScreen
          ScreenName={ScreenName}
          title="Debug Menu"
          refViewModel={{ page }}
          onClosePressed={() => setOpen(false)}
          isDark={isDarkSkin()}
        />
      )}
    </>
  );
}

/**
 * Button that opens the debug menu, only in development and test builds. Inside the host's home screen, only shown in
 * the test environment.
 */
export function DebugOptions(props: DebugMenuProps) {
  if (!isTestBuild || (globalThis.isHomeReactNative && buildEnvironment() !== 'test')) return null;
  return <DebugMenu {...props} />;
}

export default DebugOptions;

const styles = StyleSheet.create({
  entry: {
    width: '90%',
    minHeight: 44,
    marginVertical: 12,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
  },
});
