import { type ReactNode, useReducer, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { logFailure } from '../../common/safeLog';
import { refreshCookies } from '../../common/storage/deviceCookies';
import { themed, useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { PressArea } from '../../common/ui/PressArea';
import { SelectList } from '../../common/ui/SelectList';
import { visitorId } from '../../common/visitorId';
import { cookieStore } from '../../platform/cookieStore';
import { deviceStore } from '../../platform/deviceStore';
import { DebugMenu as TripsDebugMenu } from '../../trips/shell/debugMenu/DebugMenu';
import type { PresentedScreenProps } from '../ui/PresentScreen';
import { useSkin } from '../ui/skins/airSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import { debugSettings, testSwitches } from './debugSettings';

type SelectWrapProps = { caption?: string; isToggle?: boolean; children: ReactNode };

export function SelectWrap({ caption, isToggle = false, children }: SelectWrapProps) {
  const styles = sheet(useColors());
  const { blackWhite } = useSkin();
  return (
    <View style={styles.box}>
      {!isToggle && <Text style={[styles.caption, blackWhite]}>{caption}</Text>}
      {children}
    </View>
  );
}

function Action({ text, onPress }: { text: string; onPress: () => void }) {
  const styles = sheet(useColors());
  const { textLinkBorderColor } = useSkin();
  return (
    <PressArea style={[styles.action, textLinkBorderColor]} onPress={onPress}>
      <Text style={[commonStyles.textSM, commonStyles.textCenter, styles.link]}>{text}</Text>
    </PressArea>
  );
}

function TestSwitch({ text, isOn, onPress }: { text: string; isOn: boolean; onPress: () => void }) {
  const colors = useColors();
  const styles = sheet(colors);
  const color = isOn ? colors.link : '#999';
  return (
    <PressArea style={styles.switch} onPress={onPress} accessibilityRole="checkbox" aria-checked={isOn}>
      <View style={[styles.check, { borderColor: color }]}>
        {isOn && <Icon iconName="check" iconSize={18} iconColor={color} />}
      </View>
      <Text style={[commonStyles.textXL, styles.text]}>{text}</Text>
    </PressArea>
  );
}

const clear = (what: string, run: () => Promise<void>) => () => {
  run().catch((error) => logFailure(`The ${what} were not cleared`, error));
};

const clearCookies = clear('cookies', async () => {
  await cookieStore.clear();
  await refreshCookies();
});
const clearStorage = clear('stored values', () => deviceStore.clear());

function toggleSwitch(key: string): void {
  const options = (globalThis.DEBUG_OPTIONS ??= {});
  options[key] = !options[key];
}

export type DebugMenuProps = {
  /** "P" on the payment page, which offers fewer switches. */
  page?: string;
};

/** Content of the menu. Shows the current values of the global object. */
export function ScreenName({
  refViewModel: { page },
}: Pick<PresentedScreenProps<DebugMenuProps>, 'refViewModel'>) {
  const colors = useColors();
  const styles = sheet(colors);
  const [, rerender] = useReducer((changes: number) => changes + 1, 0);
  const [hasMore, setMore] = useState(false);
  const changeAndRerender = (change: () => void) => {
    change();
    rerender();
  };
  // The longest option, "Production", has to fit into its box on a small phone.
  const valueSize = { fontSize: useWindowDimensions().width < 360 ? 20 : 24 };
  const switches = testSwitches.filter(({ isOnPaymentPage }) => page !== 'P' || isOnPaymentPage);

  return (
    <ScrollView contentContainerStyle={styles.body}>
      <View style={[commonStyles.flexRow, commonStyles.flexWrap, commonStyles.justifyBetween]}>
        {debugSettings.map(({ caption, items, current, change }) => (
          <SelectWrap key={caption} caption={caption}>
            <SelectList
              label={caption}
              items={items}
              value={current()}
              onChange={(value) => changeAndRerender(() => change(value))}
              textStyle={[valueSize, styles.text]}
              listStyle={{ backgroundColor: colors.raised }}
            />
          </SelectWrap>
        ))}
        <SelectWrap isToggle>
          <PressArea style={styles.more} onPress={() => setMore(!hasMore)}>
            <Text style={[commonStyles.textBase, commonStyles.textCenter, styles.text]}>
              <Text style={hasMore ? styles.text : styles.link}>{hasMore ? 'Hide' : 'Show'}</Text>
              {' More Options'}
            </Text>
          </PressArea>
        </SelectWrap>
      </View>

      <PressArea style={commonStyles.marginVertical12} onPress={() => globalThis.uidClickHandler?.()}>
        <Text style={[commonStyles.textLG, styles.text]}>Click to copy UID</Text>
        <Text style={[commonStyles.textXXL, styles.link]}>{visitorId()}</Text>
      </PressArea>

      <View style={[commonStyles.flexRow, commonStyles.justifyBetween]}>
        <Action text="Update TORVIK & RESOURCE" onPress={() => void globalThis.refreshSettings?.()} />
        <Action text="Clear COOKIES" onPress={clearCookies} />
        <Action text="Clear STORAGE" onPress={clearStorage} />
      </View>

      {hasMore &&
        switches.map(({ text, key }) => (
          <TestSwitch
            key={key}
            text={text}
            isOn={Boolean(globalThis.DEBUG_OPTIONS?.[key])}
            onPress={() => changeAndRerender(() => toggleSwitch(key))}
          />
        ))}
      <TripsDebugMenu />
      {globalThis.HomeDebugMenu}
    </ScrollView>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    text: { color: colors.text },
    link: { color: colors.link },
    body: { paddingBottom: 32 },
    box: {
      width: '45%',
      minHeight: 58,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: 8,
      marginTop: 20,
      paddingTop: 6,
    },
    caption: {
      position: 'absolute',
      top: -9,
      left: 10,
      paddingHorizontal: 4,
      fontSize: 12,
      fontWeight: 'bold',
      color: '#767676',
    },
    more: { minHeight: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
    action: {
      width: '31%',
      minHeight: 44,
      borderWidth: 1,
      borderRadius: 4,
      padding: 6,
      alignItems: 'center',
      justifyContent: 'center',
    },
    switch: { height: 45, flexDirection: 'row', alignItems: 'center', gap: 12 },
    check: { width: 24, height: 24, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  }),
);
