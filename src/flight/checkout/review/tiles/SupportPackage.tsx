import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { isCulture } from '../../../../common/text/longTexts';
import { Choices, RadioMark } from '../../../../common/ui/Choices';
import { themed, useColors } from '../../../../common/ui/colors';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { useAppSelector } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { Currency, writePrice } from '../../../ui/Currency';
import { useSkin } from '../../../ui/skins/airSkin';
import { CheckoutBlock } from '../../CheckoutBlock';
import { InfoButton } from './InfoButton';
import { TileDrawing } from './TileDrawing';
import { tileTexts } from './tileParts';
import { useHasFullBundle, useOptionalService, useServiceTile } from './useServiceTile';

const HIGHEST_CANCELLATION_FEE = 250;
const PRICE_SIZE = 16;
/** Window width needed per point of a price's font size, so that "34,25 $ CA" just fits its column. */
const WIDTH_PER_POINT = 24;
/** Width of the table relative to the window when text is large. The table then scrolls sideways. */
const WIDER = 2;

type Level = 'standard' | 'premium' | 'platinum';
type Row = { label: string; info: string } & Record<Level, string>;

function supportRows(showsFee: boolean, fee: string): Row[] {
  const texts = tileTexts();
  const cancelling = {
    label: texts.CancellationFee,
    info: texts.CancellationFeeDisclaimer,
    standard: `${texts.Upto} ${fee}\n${texts.per_ticket}`,
    premium: texts.Waived,
    platinum: texts.Waived,
  };
  return [
    ...(showsFee ? [cancelling] : []),
    {
      label: texts.ResponseTime,
      info: texts.ResponseTimeDisclaimer,
      standard: texts.Standard,
      premium: texts.Fast,
      platinum: texts.Fastest,
    },
    {
      label: texts.ReschedulingHelp,
      info: showsFee ? texts.ReschedulingHelpDisclaimer : texts.ReschedulingHelpDisclaimerLite,
      standard: texts.Standard,
      premium: texts.Priority,
      platinum: texts.HighestPriority,
    },
  ];
}

type Column = { value: Level; label: string; amount: number };

function Head({ amount, label }: Column) {
  const { width } = useWindowDimensions();
  const size = isCulture ? Math.min(PRICE_SIZE, Math.floor(width / WIDTH_PER_POINT)) : PRICE_SIZE;
  const colors = useColors();
  const styles = sheet(colors);
  const isTaxed = globalThis.PORTAL_ID === CANADIAN_PORTAL;
  const { PerPerson, InclTaxes } = tileTexts();
  // Free levels get a blank line, so that the names of all levels are at the same height.
  const note = (text: string) => <Text style={styles.note}>{amount ? text : ' '}</Text>;
  return (
    <View style={styles.head}>
      <Currency
        amount={amount}
        currencySize={size}
        currencySupSize={size * 0.75}
        currencyBold
        currencyColor={colors.link}
        disableFontScaling
      />
      {note(PerPerson)}
      {isTaxed && note(InclTaxes)}
      <Text style={styles.level}>{label}</Text>
    </View>
  );
}

/** Lets the traveller choose how fast support responds: free of charge, or one of two paid levels. */
export function SupportPackage() {
  const styles = sheet(useColors());
  const skin = useSkin();
  const showsFee = useAppSelector((state) => selectPayment(state).IsShowCancellationinSP);
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const { width } = useWindowDimensions();
  const isCrowded = useIsCrowded();
  const platinum = useOptionalService('SupportPackagePlatinum');
  const { service: premium, choose } = useServiceTile({
    type: 'SupportPackagePremium',
    isReplaced: useHasFullBundle(),
    propensity: 'support_package_propensity_payments',
  });
  if (!premium) return null;

  const texts = tileTexts();
  const columns: Column[] = [
    { value: 'standard', label: texts.Standard, amount: 0 },
    { value: 'premium', label: texts.Prem, amount: premium.DisplayAmount },
  ];
  // An unselected level with an amount of 0 is no longer for sale.
  if (platinum && (platinum.Selected || platinum.DisplayAmount !== 0))
    columns.push({ value: 'platinum', label: texts.Plati, amount: platinum.DisplayAmount });
  const paidLevel = platinum?.Selected ? 'platinum' : 'standard';
  const chosen: Level = premium.Selected ? 'premium' : paidLevel;

  const change = (level: Level) => {
    if (level === 'standard') {
      choose(false, premium.Selected ? 'SupportPackagePremium' : 'SupportPackagePlatinum');
    } else if (level === 'platinum') choose(true, 'SupportPackagePlatinum');
    else if (!premium.Selected) choose(true);
  };
  const outline = (level: Level, isChosen: boolean) => {
    if (!isChosen) return styles.plain;
    return level === 'standard' ? skin.blueBorderSP : skin.greenBorderSP;
  };

  const table = (
    <View>
      <View style={styles.row}>
        <View style={[styles.label, styles.headLabel]}>
          <TileDrawing name="support" />
        </View>
        {columns.map((column) => (
          <Head key={column.value} {...column} />
        ))}
      </View>
      {supportRows(showsFee, writePrice(HIGHEST_CANCELLATION_FEE, currency)).map((row) => (
        <View key={row.label} style={[styles.row, styles.line]}>
          <InfoButton title={row.label} message={row.info} style={styles.label}>
            <Text style={styles.labelText}>{row.label}</Text>
          </InfoButton>
          {columns.map(({ value }) => (
            <Text key={value} style={[styles.cell, isCulture && styles.longText]}>
              {row[value]}
            </Text>
          ))}
        </View>
      ))}
      {/* Covers the table, so that a whole column can be pressed while its rows stay aligned with the others. */}
      <Choices
        label={texts.SupportOptions}
        choices={columns.map(({ value, label, amount }) => ({
          value,
          label,
          spokenLabel: `${label}, ${writePrice(amount, currency)}${amount ? ` ${texts.PerPerson}` : ''}`,
          testID: `support-${value}`,
        }))}
        value={chosen}
        onChange={change}
        style={[styles.columns, { width: `${columns.length * OPTION}%` }]}
        choiceStyle={() => styles.column}
        draw={({ value }, isChosen) => (
          <View style={[styles.outline, outline(value, isChosen)]}>
            <RadioMark isChosen={isChosen} />
          </View>
        )}
      />
    </View>
  );
  return (
    <CheckoutBlock
      title={texts.SupportPack}
      right={<Text style={[styles.aside, skin.paymentBlockHeaderTextColor]}>{texts.LevelSupport}</Text>}
      style={styles.tile}
    >
      {isCrowded ? (
        <ScrollView horizontal overScrollMode="never">
          <View style={{ width: width * WIDER }}>{table}</View>
        </ScrollView>
      ) : (
        table
      )}
    </CheckoutBlock>
  );
}

const LABEL = 28;
const OPTION = 24;

const sheet = themed((colors) =>
  StyleSheet.create({
    tile: { padding: 8 },
    aside: { fontSize: 13 },
    row: { flexDirection: 'row' },
    line: { minHeight: 55, borderTopWidth: 1, borderTopColor: colors.border },
    label: { width: `${LABEL}%`, justifyContent: 'center', gap: 4, paddingVertical: 6 },
    headLabel: { alignItems: 'center' },
    labelText: { fontSize: 12, lineHeight: 16, color: colors.text },
    // The padding leaves room for the radio button above the price.
    head: { width: `${OPTION}%`, minHeight: 110, paddingTop: 46, paddingBottom: 8, alignItems: 'center' },
    level: { fontSize: 12, lineHeight: 18, marginTop: 6, fontWeight: 'bold', color: colors.text },
    note: { fontSize: 10, lineHeight: 14, color: colors.textSoft },
    cell: {
      width: `${OPTION}%`,
      alignSelf: 'center',
      paddingHorizontal: 2,
      paddingVertical: 6,
      fontSize: 14,
      lineHeight: 18,
      textAlign: 'center',
      color: colors.text,
    },
    longText: { fontSize: 12 },
    columns: { position: 'absolute', top: 0, bottom: 0, left: `${LABEL}%`, flexDirection: 'row' },
    column: { flex: 1 },
    outline: { flex: 1, alignItems: 'center', paddingTop: 18, borderRadius: 4 },
    plain: { borderWidth: 1, borderColor: colors.border },
  }),
);
