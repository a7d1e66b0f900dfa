import { type ReactNode, useReducer, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { refreshCookies } from '../../common/deviceCookies';
import { logFailure } from '../../common/safeLog';
import { Icon } from '../../common/ui/Icon';
import { PressArea } from '../../common/ui/PressArea';
import { SelectList } from '../../common/ui/SelectList';
import { cookieStore } from '../../platform/cookieStore';
import { deviceStore } from '../../platform/deviceStore';
import { DebugMenu as TripsDebugMenu } from '../../trips/shell/debugMenu/DebugMenu';
import type { PresentedScreenProps } from '../ui/PresentScreen';
import { skinColors, skinStyles } from '../ui/skins/airSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import { debugSettings, testSwitches } from './debugSettings';

type SelectWrapProps = { caption?: string; isToggle?: boolean; children: ReactNode };

/** The box of one setting, its caption across the top border. */
export function SelectWrap({ caption, isToggle = false, children }: SelectWrapProps) {
  return (
    <View style={[styles.box, skinStyles.whiteBorder]}>
      {!isToggle && <Text style={[styles.caption, skinStyles.blackWhite]}>{caption}</Text>}
      {children}
    </View>
  );
}

function Action({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <PressArea style={[styles.action, skinStyles.textLinkBorderColor]} onPress={onPress}>
      <Text style={[commonStyles.textSM, commonStyles.textCenter, skinStyles.textLinkColor]}>{text}</Text>
    </PressArea>
  );
}

function TestSwitch({ text, isOn, onPress }: { text: string; isOn: boolean; onPress: () => void }) {
  const color = isOn ? skinColors().link : '#999';
  return (
    <PressArea style={styles.switch} onPress={onPress} accessibilityRole="checkbox" aria-checked={isOn}>
      <View style={[styles.check, { borderColor: color }]}>
        {isOn && <Icon iconName="check" iconSize={18} iconColor={color} />}
      </View>
      <Text style={[commonStyles.textXL, skinStyles.textPrimary]}>{text}</Text>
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

/** The menu's body. Everything in it shows what the global object holds at the moment. */
export function ScreenName({
  refViewModel: { page },
}: Pick<PresentedScreenProps<DebugMenuProps>, 'refViewModel'>) {
  const [, drawAgain] = useReducer((changes: number) => changes + 1, 0);
  const [hasMore, setMore] = useState(false);
  const then = (change: () => void) => {
    change();
    drawAgain();
  };
  // The longest choice, "Production", has to fit into a box of a small phone.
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
              onChange={(value) => then(() => change(value))}
              textStyle={[valueSize, skinStyles.textPrimary]}
              listStyle={skinStyles.darkGrayBG2}
            />
          </SelectWrap>
        ))}
        <SelectWrap isToggle>
          <PressArea style={styles.more} onPress={() => setMore(!hasMore)}>
            <Text style={[commonStyles.textBase, commonStyles.textCenter, skinStyles.textPrimary]}>
              <Text style={hasMore ? skinStyles.textPrimary : skinStyles.textLinkColor}>
                {hasMore ? 'Hide' : 'Show'}
              </Text>
              {' More Options'}
            </Text>
          </PressArea>
        </SelectWrap>
      </View>

      <PressArea style={commonStyles.marginVertical12} onPress={() => globalThis.uidClickHandler?.()}>
        <Text style={[commonStyles.textLG, skinStyles.textPrimary]}>Click to copy UID</Text>
        <Text style={[commonStyles.textXXL, skinStyles.textLinkColor]}>{globalThis.uid}</Text>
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
            onPress={() => then(() => toggleSwitch(key))}
          />
        ))}
      <TripsDebugMenu />
      {globalThis.HomeDebugMenu}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { paddingBottom: 32 },
  box: { width: '45%', minHeight: 58, borderWidth: 1, borderRadius: 8, marginTop: 20, paddingTop: 6 },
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
});
