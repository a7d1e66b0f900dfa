import { StyleSheet, Text, View } from 'react-native';
import { amountTexts, writeDecimal } from '../../../../common/money/prices';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { Markup } from '../../../../common/text/markup';
import { themed, useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectOptionalServices } from '../../../store/payment/paymentSelectors';
import { writePrice } from '../../../ui/Currency';
import { PageLink } from '../../../ui/PageLink';
import { isOptionalServiceSelected } from '../../extras/optionalServices';
import { hasAdministeredPlan } from '../../extras/protectionPlan';
import { inProviderCurrency, selectDue, selectProviderCurrency } from '../ledger';
import { toAmount, toAmountText } from '../money';
import type { PricePanel } from './usePricePanel';

type FooterProps = { panel: PricePanel };

const texts = () => globalThis.iLn.PaymentResources;
const OPEN_PAGE_AFTER_MS = 500;
/** Significant digits shown of an exchange rate. A calculated rate has many more, but they do not change a cent. */
const RATE_DIGITS = 6;

/** US dollars are named in full where several kinds of dollars are in use. */
function CurrencyName({ code }: { code: string }) {
  const styles = sheet(useColors());
  if (code !== 'USD' || !globalThis.appSettings.showUSDSymbolToNonUS) return <Text>{code}</Text>;
  return <Text style={styles.bold}>{texts().UsDollars}</Text>;
}

function severalChargesNote(): string {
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
  const amountDue = useAppSelector(selectDue);
  const amount = toAmount(useAppSelector((state) => inProviderCurrency(state, amountDue)));
  const { currencies, DefaultCurrency } = globalThis.appSettings;
  // No symbol is better than that of another currency, which would name a different amount.
  const chargedCurrency = currencies?.find(({ code }) => code === provider.code) ?? { symbol: '' };
  const { before, units, cents, after } = amountTexts(amount, chargedCurrency, { otherDollars: 'symbol' });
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
        {` ${AamountOf} ${writePrice(toAmountText(amountDue), currency)} ${ApproxConvRate}`}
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
      {isCanadian ? texts().CanadianCharges : `.${severalChargesNote()}`}
    </Text>
  );
}

/** Notice that the card is charged in another currency than the displayed one. */
function ConvertedCharge({ panel }: FooterProps) {
  const styles = sheet(useColors());
  const amountDue = useAppSelector(selectDue);
  const { DefaultCurrency } = globalThis.appSettings;
  const { currency } = panel;
  const labels = texts();
  return (
    <>
      <ChargeRow code={DefaultCurrency} amount={priceInDefaultCurrency(amountDue)} />
      <Text style={styles.text}>
        <Text style={styles.bold}>{labels.PleaseNote}</Text>
        {` ${labels.CardWillCharged} `}
        <CurrencyName code={DefaultCurrency} />
        {` ${labels.ForAmount} ${priceInDefaultCurrency(amountDue)} ${labels.the} ${currency.code} ${labels.AamountOf}`}
        {` ${writePrice(toAmountText(amountDue), currency)} ${labels.ApproxConvRate}`}
        {` ${DefaultCurrency} = ${writeDecimal(Number(currency.ratio.toPrecision(RATE_DIGITS)))} ${currency.code}. ${labels.YourBankConvRate}`}
      </Text>
      <Text style={styles.text}>{severalChargesNote().trimStart()}</Text>
    </>
  );
}

function InsuranceNote() {
  const styles = sheet(useColors());
  const open = (address?: string, title?: string) =>
    void setTimeout(() => globalThis.openURL?.(address, title), OPEN_PAGE_AFTER_MS);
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
      {isInsured && hasAdministeredPlan() && <InsuranceNote />}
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
