import { Image, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { logEvent } from '../../analytics/logEvent';
import { useAppSelector } from '../../store/hooks';
import { selectContracts, selectCriteria } from '../../store/listing/listingSelectors';
import { CDN_URL } from '../../ui/cdn';
import { FareTerms } from '../../ui/FareTerms';
import { Info } from './Info';

type PriceLineProps = { showCurrencyChange?: boolean; setCurrPopup?: (isOpen: boolean) => void };

function PriceDisclaimer({ isBold }: { isBold: boolean }) {
  const { AvgPricePerTraveler, TotalPricePerTraveler } = globalThis.iLn.ListingResources;
  const isShowAverage = useAppSelector((state) => Boolean(selectContracts(state)[0]?.PriceDetails.IsAvg));
  const tripType = useAppSelector((state) => selectCriteria(state)?.tripType);
  const styles = sheet(useColors());
  return (
    <View style={styles.row}>
      <Text style={[styles.text, isBold && styles.bold]}>
        {isShowAverage ? AvgPricePerTraveler : TotalPricePerTraveler}
      </Text>
      <Info>
        {(closeThen) => (
          <FareTerms
            tripType={tripType}
            open={(address, title) => closeThen(() => globalThis.openURL?.(address, title))}
            style={styles.terms}
          />
        )}
      </Info>
    </View>
  );
}

function CurrencyEntry({ setCurrPopup }: PriceLineProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const { displayCurrency = 'USD', displaySymbol = 'USD' } = globalThis.appSettings ?? {};
  const open = () => {
    logEvent({ Category: 'air_listing', Action: 'currency_change_clicked', Label: '' });
    setCurrPopup?.(true);
  };
  return (
    <PressArea onPress={open} style={styles.currency}>
      <Image source={{ uri: CDN_URL.ztr.listingCurrency }} style={styles.coin} aria-hidden />
      <Text style={styles.code} numberOfLines={1} allowFontScaling={false}>
        {`${displayCurrency} (${displaySymbol.trim()})`}
      </Text>
      <Mark name="down" size={16} color={colors.text} />
    </PressArea>
  );
}

export function PriceLine({ showCurrencyChange, setCurrPopup }: PriceLineProps) {
  const styles = sheet(useColors());
  // Re-renders when the store's currency changes, because the button names it.
  useAppSelector((state) => state.currencyDetails.selectedCurrency.code);
  if (!showCurrencyChange) return <PriceDisclaimer isBold />;
  return (
    <View style={styles.halves}>
      <PriceDisclaimer isBold={false} />
      <CurrencyEntry setCurrPopup={setCurrPopup} />
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
    text: { fontSize: 12, flexShrink: 1, color: colors.text },
    bold: { fontWeight: 'bold' },
    terms: { fontSize: 12, lineHeight: 20, color: colors.textStrong },
    halves: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderRadius: 8,
      paddingLeft: 12,
      backgroundColor: colors.card,
    },
    currency: {
      width: '45%',
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderColor: colors.link,
      borderRadius: 8,
      paddingHorizontal: 8,
      gap: 6,
    },
    coin: { width: 16, height: 16 },
    code: { flex: 1, fontSize: 12, color: colors.text },
  }),
);
