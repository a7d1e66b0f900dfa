import { StyleSheet, Text, View } from 'react-native';
import {
  CANADIAN_PORTAL,
  MAIN_PORTAL,
  PLAIN_PORTAL,
  SECOND_BRAND_PORTAL,
  SPANISH_PORTAL,
} from '../../../../common/tables/portals';
import { themed, useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectOptionalServices } from '../../../store/payment/paymentSelectors';
import { writePrice } from '../../../ui/Currency';
import { PageLink } from '../../../ui/PageLink';
import { isOptionalServiceSelected } from '../../extras/optionalServices';
import { inProviderCurrency, selectDue, selectProviderCurrency } from '../ledger';
import { toAmountText } from '../money';
import type { PricePanel } from './usePricePanel';

type FooterProps = { panel: PricePanel };

const texts = () => globalThis.iLn.PaymentResources;
const INSURED_PORTALS: readonly number[] = [MAIN_PORTAL, SECOND_BRAND_PORTAL, PLAIN_PORTAL, SPANISH_PORTAL];
const LEAVE_MS = 500;

/** Where several kinds of dollars are in use, those of the United States are named in full. */
function CurrencyName({ code }: { code: string }) {
  const styles = sheet(useColors());
  if (code !== 'USD' || !globalThis.appSettings.showUSDSymbolToNonUS) return <Text>{code}</Text>;
  return <Text style={styles.bold}>United States Dollars</Text>;
}

function baggageFeeDisclaimer(): string {
  const { MultipleChargestotalling, PromoCodeOff } = texts();
  return MultipleChargestotalling && `${MultipleChargestotalling}${PromoCodeOff}`;
}

/** The default currency's own sign and amount, whatever prices are shown in. */
const ownPrice = (amount: number) => {
  const { DefaultCurrency, DefaultCurrencySymbol } = globalThis.appSettings;
  return writePrice(toAmountText(amount), { code: DefaultCurrency, symbol: DefaultCurrencySymbol, ratio: 1 });
};

function ChargeRow({ code, amount }: { code: string; amount: string }) {
  const styles = sheet(useColors());
  return (
    <View style={styles.row}>
      <Text style={[styles.text, styles.left]}>{`${texts().TotalChargeEquivalentIn} ${code}`}</Text>
      <Text style={[styles.text, styles.right]}>{amount}</Text>
    </View>
  );
}

/** The supplier charges in a currency of its own. */
function ProviderCharge({ panel, provider }: FooterProps & { provider: { code: string; ratio: number } }) {
  const styles = sheet(useColors());
  const due = useAppSelector(selectDue);
  const charged = toAmountText(useAppSelector((state) => inProviderCurrency(state, due)));
  const { currencies, DefaultCurrency, DefaultCurrencySymbol } = globalThis.appSettings;
  const sign = currencies?.find(({ code }) => code === provider.code)?.symbol ?? DefaultCurrencySymbol;
  const { currency } = panel;
  const { PleaseNote, ApproxQuote, ChargedAmount, MultipleChargestotalling } = texts();
  const { CardWillCharged, ForAmount, AamountOf, ApproxConvRate, YourBankConvRate } = texts();
  return (
    <>
      <ChargeRow code={provider.code} amount={`${sign}${charged}`} />
      <Text style={styles.text}>
        <Text style={styles.bold}>{PleaseNote}</Text>
        {`${ApproxQuote} `}
        <CurrencyName code={currency.code} />
        {` ${ChargedAmount} ${provider.code} .${MultipleChargestotalling}`}
      </Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>{PleaseNote}</Text>
        {` ${CardWillCharged} ${provider.code} ${ForAmount} ${sign} ${charged} , the ${currency.code}`}
        {` ${AamountOf} ${writePrice(toAmountText(due), currency)} ${ApproxConvRate}`}
        {` ${DefaultCurrency}= ${provider.ratio} ${provider.code}. ${YourBankConvRate}`}
      </Text>
    </>
  );
}

/** The card is charged in the currency that the prices are in. */
function PlainNote() {
  const styles = sheet(useColors());
  const { DefaultCurrency } = globalThis.appSettings;
  const isCanadian = globalThis.PORTAL_ID === CANADIAN_PORTAL;
  return (
    <Text style={styles.text}>
      <Text style={styles.bold}>{texts().PleaseNote}</Text>
      {isCanadian ? ' All Fares are quoted in ' : texts().AllFareAreQuotedIn}
      <CurrencyName code={DefaultCurrency} />
      {isCanadian
        ? '. Some airlines may charge baggage Fees. Your credit/debit card may be billed in multiple charges totaling the final total price. Promo Code is off Our Fees included in the Fares.'
        : `.${baggageFeeDisclaimer()}`}
    </Text>
  );
}

/** The traveller sees another currency than the one that is charged. */
function ConvertedCharge({ panel }: FooterProps) {
  const styles = sheet(useColors());
  const due = useAppSelector(selectDue);
  const { DefaultCurrency } = globalThis.appSettings;
  const { currency } = panel;
  const all = texts();
  return (
    <>
      <ChargeRow code={DefaultCurrency} amount={ownPrice(due)} />
      <Text style={styles.text}>
        <Text style={styles.bold}>{all.PleaseNote}</Text>
        {` ${all.CardWillCharged} `}
        <CurrencyName code={DefaultCurrency} />
        {` ${all.ForAmount} ${ownPrice(due)} ${all.the} ${currency.code} ${all.AamountOf}`}
        {` ${writePrice(toAmountText(due), currency)} ${all.ApproxConvRate}`}
        {` ${DefaultCurrency} = ${currency.ratio} ${currency.code}. ${all.YourBankConvRate}`}
      </Text>
      <Text style={styles.text}>{baggageFeeDisclaimer().trimStart()}</Text>
    </>
  );
}

function InsuranceNote() {
  const styles = sheet(useColors());
  const open = (address?: string, title?: string) =>
    void setTimeout(() => globalThis.openURL?.(address, title), LEAVE_MS);
  return (
    <Text style={styles.text}>
      {`${texts().TPMsgPriceDetails} `}
      <PageLink
        text="Trip Mate"
        address={globalThis.torvikSetting.LinkSettings.TripMateConsumerDisclosuresLink}
        title="Insurance"
        open={open}
      />
      {'. '}
    </Text>
  );
}

/** What it means that the trip is sold as several tickets. */
function TicketsNote() {
  const styles = sheet(useColors());
  const bold = (text: string) => <Text style={styles.bold}>{text}</Text>;
  const lines = [
    [' Combines multiple ', 'one-way', ' tickets'],
    [' Each subject to its own rules and restrictions', '', ''],
    [
      ' If one of your flights is changed or canceled, it will ',
      'not',
      ' automatically alter the other flight',
    ],
    [' Changes to the other flight may incur a ', 'charge', ''],
  ] as const;
  return (
    <View>
      <Text style={styles.text}>
        {bold('Note: ')}
        This booking is a Brevassa (multi-tickets)
      </Text>
      {lines.map(([before, strong, after]) => (
        <View key={before} style={styles.line}>
          <View style={styles.dot} />
          <Text style={[styles.text, styles.left]}>
            {before}
            {bold(strong)}
            {after}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** In which currency the card is charged, and for how much. */
export function PriceDetailsFooterMessage({ panel }: FooterProps) {
  const provider = useAppSelector(selectProviderCurrency);
  const isInsured = useAppSelector((state) =>
    isOptionalServiceSelected(selectOptionalServices(state), 'Insurance'),
  );
  const isPlain = panel.currency.code === globalThis.appSettings.DefaultCurrency;
  return (
    <View style={{ gap: 8, paddingVertical: 12 }}>
      {provider && <ProviderCharge panel={panel} provider={provider} />}
      {!provider && (isPlain ? <PlainNote /> : <ConvertedCharge panel={panel} />)}
      {isInsured && INSURED_PORTALS.includes(globalThis.PORTAL_ID) && <InsuranceNote />}
      {panel.isFareInParts && <TicketsNote />}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    text: { fontSize: 12, lineHeight: 17, color: colors.textSoft },
    bold: { fontWeight: 'bold' },
    row: { flexDirection: 'row', gap: 8 },
    left: { flex: 3 },
    right: { flex: 1, minWidth: 80, textAlign: 'right', fontWeight: 'bold' },
    line: { flexDirection: 'row', gap: 4 },
    dot: { width: 4, height: 4, borderRadius: 2, marginTop: 7, backgroundColor: colors.textSoft },
  }),
);
