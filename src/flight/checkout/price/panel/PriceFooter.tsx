import { StyleSheet, Text, View } from 'react-native';
import { Markup } from '../../../../common/markup';
import { amountTexts, writeDecimal } from '../../../../common/prices';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { themed, useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectOptionalServices } from '../../../store/payment/paymentSelectors';
import { writePrice } from '../../../ui/Currency';
import { PageLink } from '../../../ui/PageLink';
import { isOptionalServiceSelected } from '../../extras/optionalServices';
import { isAdministered } from '../../extras/protectionPlan';
import { inProviderCurrency, selectDue, selectProviderCurrency } from '../ledger';
import { toAmount, toAmountText } from '../money';
import type { PricePanel } from './usePricePanel';

type FooterProps = { panel: PricePanel };

const texts = () => globalThis.iLn.PaymentResources;
const LEAVE_MS = 500;
/** Significant digits shown of an exchange rate. A calculated rate has many more, but they do not change a cent. */
const RATE_DIGITS = 6;

/** US dollars are named in full where several kinds of dollars are in use. */
function CurrencyName({ code }: { code: string }) {
  const styles = sheet(useColors());
  if (code !== 'USD' || !globalThis.appSettings.showUSDSymbolToNonUS) return <Text>{code}</Text>;
  return <Text style={styles.bold}>{texts().UsDollars}</Text>;
}

function baggageFeeDisclaimer(): string {
  const { MultipleChargestotalling, PromoCodeOff } = texts();
  return MultipleChargestotalling && `${MultipleChargestotalling}${PromoCodeOff}`;
}

const priceInDefaultCurrency = (amount: number) => {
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

/** Notice that the supplier charges in another currency. */
function ProviderCharge({ panel, provider }: FooterProps & { provider: { code: string; ratio: number } }) {
  const styles = sheet(useColors());
  const due = useAppSelector(selectDue);
  const amount = toAmount(useAppSelector((state) => inProviderCurrency(state, due)));
  const { currencies, DefaultCurrency } = globalThis.appSettings;
  // No symbol is better than that of another currency, which would name a different amount.
  const money = currencies?.find(({ code }) => code === provider.code) ?? { symbol: '' };
  const { before, units, cents, after } = amountTexts(amount, money, { otherDollars: 'symbol' });
  const charged = units + cents + after;
  const { currency } = panel;
  const { PleaseNote, ApproxQuote, ChargedAmount, MultipleChargestotalling } = texts();
  const { CardWillCharged, ForAmount, AamountOf, ApproxConvRate, YourBankConvRate } = texts();
  return (
    <>
      <ChargeRow code={provider.code} amount={before + charged} />
      <Text style={styles.text}>
        <Text style={styles.bold}>{PleaseNote}</Text>
        {`${ApproxQuote} `}
        <CurrencyName code={currency.code} />
        {` ${ChargedAmount} ${provider.code}.${MultipleChargestotalling}`}
      </Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>{PleaseNote}</Text>
        {` ${CardWillCharged} ${provider.code} ${ForAmount} ${`${before} ${charged}`.trim()}, ${texts().the.replace('– ', '')} ${currency.code}`}
        {` ${AamountOf} ${writePrice(toAmountText(due), currency)} ${ApproxConvRate}`}
        {` ${DefaultCurrency}= ${writeDecimal(provider.ratio)} ${provider.code}. ${YourBankConvRate}`}
      </Text>
    </>
  );
}

/** Notice that the card is charged in the displayed currency. */
function PlainNote() {
  const styles = sheet(useColors());
  const { DefaultCurrency } = globalThis.appSettings;
  const isCanadian = globalThis.PORTAL_ID === CANADIAN_PORTAL;
  return (
    <Text style={styles.text}>
      <Text style={styles.bold}>{texts().PleaseNote}</Text>
      {isCanadian ? texts().CanadianQuote : texts().AllFareAreQuotedIn}
      <CurrencyName code={DefaultCurrency} />
      {isCanadian ? texts().CanadianCharges : `.${baggageFeeDisclaimer()}`}
    </Text>
  );
}

/** Notice that the card is charged in another currency than the displayed one. */
function ConvertedCharge({ panel }: FooterProps) {
  const styles = sheet(useColors());
  const due = useAppSelector(selectDue);
  const { DefaultCurrency } = globalThis.appSettings;
  const { currency } = panel;
  const all = texts();
  return (
    <>
      <ChargeRow code={DefaultCurrency} amount={priceInDefaultCurrency(due)} />
      <Text style={styles.text}>
        <Text style={styles.bold}>{all.PleaseNote}</Text>
        {` ${all.CardWillCharged} `}
        <CurrencyName code={DefaultCurrency} />
        {` ${all.ForAmount} ${priceInDefaultCurrency(due)} ${all.the} ${currency.code} ${all.AamountOf}`}
        {` ${writePrice(toAmountText(due), currency)} ${all.ApproxConvRate}`}
        {` ${DefaultCurrency} = ${writeDecimal(Number(currency.ratio.toPrecision(RATE_DIGITS)))} ${currency.code}. ${all.YourBankConvRate}`}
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
        title={texts().InsurancePage}
        open={open}
      />
      {'. '}
    </Text>
  );
}

/** Explains what it means that the trip is sold as several tickets. */
function TicketsNote() {
  const styles = sheet(useColors());
  const { TicketsNote: note, TicketsNote1, TicketsNote2, TicketsNote3, TicketsNote4 } = texts();
  return (
    <View>
      <Text style={styles.text}>
        <Markup text={note} />
      </Text>
      {[TicketsNote1, TicketsNote2, TicketsNote3, TicketsNote4].map((line) => (
        <View key={line} style={styles.line}>
          <View style={styles.dot} />
          <Text style={[styles.text, styles.left]}>
            <Markup text={line} />
          </Text>
        </View>
      ))}
    </View>
  );
}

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
      {isInsured && isAdministered() && <InsuranceNote />}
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
