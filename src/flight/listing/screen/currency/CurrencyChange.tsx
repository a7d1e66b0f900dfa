import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Icon } from '../../../../common/ui/Icon';
import { arrowsBetween, tabStop } from '../../../../common/ui/keys';
import { ModalLayer } from '../../../../common/ui/ModalLayer';
import { PressArea } from '../../../../common/ui/PressArea';
import type { Currency } from '../../../../platform/globals';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch } from '../../../store/hooks';
import { updateCurrencySelected } from './currencyActions';
import { Flag } from './Flag';

type CurrencyChangeProps = { isVisible: boolean; setVisible(isVisible: boolean): void };

const event = (Action: string, Value?: unknown) => ({ Category: 'air_listing', Action, Label: '', Value });

function useMarkedCurrency(isVisible: boolean, currencies: Currency[], displayed: string) {
  const [marked, setMarked] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: marks the current currency only when the sheet opens
  useEffect(() => {
    const index = currencies.findIndex(({ code }) => code === displayed);
    if (isVisible && index >= 0) setMarked(index);
  }, [isVisible]);
  return [marked, setMarked] as const;
}

export function CurrencyChange({ isVisible, setVisible }: CurrencyChangeProps) {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const { currencies = [], displayCurrency = 'USD', displaySymbol = 'USD' } = globalThis.appSettings;
  const colors = useColors();
  const [marked, setMarked] = useMarkedCurrency(isVisible, currencies, displayCurrency);
  useEffect(() => logEvent(event('change_currency_visible')), []);

  const texts = globalThis.iLn.HomeResources;
  const close = () => setVisible(false);
  const save = () => {
    const chosen = currencies[marked];
    if (chosen && chosen.code !== displayCurrency) {
      const prev = { code: displayCurrency, symbol: displaySymbol };
      const curr = { code: chosen.code, symbol: chosen.symbol };
      logEvent(event('change_currency_save_clicked', { prev, curr }));
      // `updateCurrencySelected` has already reported the failure.
      dispatch(updateCurrencySelected(chosen.code)).catch(() => {});
    }
    close();
  };

  return (
    <ModalLayer
      visible={isVisible}
      onRequestClose={close}
      animationIn="slideInUp"
      animationOut="slideOutDown"
      duration={300}
      backdropDuration={300}
      backdropColor="black"
      backdropOpacity={0.4}
      style={styles.bottom}
      label={texts.SelectCurrency}
      closeLabel={texts.Close}
    >
      <View style={[styles.sheet, { backgroundColor: colors.page }, { height: height * 0.7 }]}>
        <PressArea style={styles.close} hitSlop={10} onPress={close} accessibilityLabel={texts.Close}>
          <Icon iconName="close" iconSize={22} iconColor={colors.text} />
        </PressArea>
        <Text style={[styles.title, { color: colors.text }]} accessibilityRole="header">
          {texts.SelectCurrency}
        </Text>
        <Text style={[styles.about, { color: colors.textSoft }]}>{texts.CurrencyDesc1}</Text>
        <FlatList
          data={currencies}
          extraData={marked}
          style={[styles.list, { backgroundColor: colors.card }]}
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyExtractor={({ code, symbol, ratio }) => `${code}${symbol}${ratio}`}
          role="radiogroup"
          aria-label={texts.SelectCurrency}
          {...arrowsBetween(['radio'])}
          renderItem={({ item, index }) => (
            <PressArea
              style={styles.row}
              role="radio"
              aria-checked={index === marked}
              onPress={() => setMarked(index)}
              testID={`selectCta_${index}`}
              {...tabStop(index === Math.max(marked, 0))}
            >
              <Flag code={item.code} />
              <Text
                style={[styles.name, { color: colors.text }]}
              >{`${item.code} (${item.symbol.trim()})`}</Text>
              {index === marked && <Icon iconName="check" iconSize={20} iconColor={colors.link} />}
            </PressArea>
          )}
        />
        <View style={[styles.footer, { backgroundColor: colors.card }]}>
          <PressArea style={styles.save} onPress={save} testID="changeCta">
            <Text style={styles.saveText}>{texts.Save}</Text>
          </PressArea>
        </View>
      </View>
    </ModalLayer>
  );
}

export default CurrencyChange;

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16, overflow: 'hidden', paddingTop: 20 },
  close: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },
  title: { fontSize: 20, fontWeight: 'bold', paddingHorizontal: 16, paddingRight: 60 },
  about: { fontSize: 13, lineHeight: 18, padding: 16, paddingTop: 8 },
  list: { flex: 1, marginHorizontal: 12, borderRadius: 8 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 15, fontWeight: 'bold' },
  footer: { alignItems: 'center', paddingVertical: 10, borderTopWidth: 1, borderTopColor: '#9993' },
  save: {
    width: '90%',
    minHeight: 46,
    borderRadius: 6,
    backgroundColor: '#006EE3',
    alignItems: 'center',
    justifyContent: 'center',
  },
  saveText: { color: 'white', fontSize: 16, fontWeight: 'bold' },
});
