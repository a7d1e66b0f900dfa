import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { parameterizedString } from '../../../../common/text/placeholders';
import { toCamelCase } from '../../../../common/text/toCamelCase';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import type { PriceBreakUpRow } from '../../../store/payment/priceDetails';
import { feePages, PageLink } from '../../../ui/PageLink';
import { travellerKind } from '../../travellerKinds';
import { farePrices, fareRows } from '../ledger';
import { feeSentence, InfoMark, InfoPopover } from './InfoPopover';
import { PriceRow, SumRow } from './PriceRow';
import { TaxSheet } from './TaxSheet';
import { taxTable } from './taxTable';
import type { PricePanel } from './usePricePanel';

const texts = () => globalThis.iLn.PaymentResources;

const fallbackNames: Readonly<Record<string, string>> = {
  infants: 'infant',
  Kid: 'Child(12-15)',
  Child: 'Child(2-11)',
};

export const paxTypeText = (type: string | null | undefined, count = 1): string =>
  type ? (travellerKind(type, true, count) ?? fallbackNames[type] ?? toCamelCase(type)) : '';

/** Returns a label such as "2 x Adult". A traveller who travels alone gets no number. */
export const travelerLabel = ({ pax, travelerType }: PriceBreakUpRow, rows: readonly PriceBreakUpRow[]) =>
  rows.length === 1 && pax === 1 ? paxTypeText(travelerType) : `${pax} x ${paxTypeText(travelerType, pax)}`;

/** Returns the Canadian site's heading for the fare, which says whose fees the fare includes. */
function transportionPriceCharages(agencyFee: number): ReactNode {
  if (agencyFee > -1) return texts().FaresIncludePartnerMsgNew;
  const [before, link = '', after] = texts().FaresWithFees.split(/[[\]]/);
  return (
    <Text>
      {before}
      <PageLink text={link} {...feePages().fees} />
      {after}
    </Text>
  );
}

function TaxHeader({ panel }: { panel: PricePanel }) {
  const styles = sheet(useColors());
  const heading = [styles.heading, panel.layout.isStacked && styles.first];
  const { BasePrice, PricePerPerson, PriceIncl, TaxesFees, Per_Person } = texts();
  if (!panel.layout.hasTaxColumn) {
    return (
      <Text style={heading}>
        {PriceIncl}
        <PageLink text={TaxesFees} {...feePages().taxes} />
        {`)\n${Per_Person}`}
      </Text>
    );
  }
  if (globalThis.PORTAL_ID === CANADIAN_PORTAL) {
    return (
      <Text style={heading}>
        {transportionPriceCharages(panel.prices.flightPrice.agencyFee)}
        {`\n${Per_Person}`}
      </Text>
    );
  }
  return (
    <Text style={heading}>
      <Text style={styles.bold}>{BasePrice}</Text>
      {`\n(${PricePerPerson})`}
    </Text>
  );
}

/** Heading that opens a sheet with every tax. If the taxes are unknown, it links to a page that explains them. */
function TaxesHeading({ panel }: { panel: PricePanel }) {
  const colors = useColors();
  const styles = sheet(colors);
  const { isStacked } = panel.layout;
  const heading = [styles.heading, isStacked && styles.first];
  const [isOpen, setOpen] = useState(false);
  const { priceBreakDownInfo } = panel.payment;
  const { TaxesFees, Per_Person } = texts();
  if (taxTable(priceBreakDownInfo).rows.length === 0) {
    return (
      <Text style={heading}>
        <PageLink text={TaxesFees} {...feePages().taxes} />
        {`\n${Per_Person}`}
      </Text>
    );
  }
  return (
    <>
      <PressArea style={[styles.press, !isStacked && styles.atEnd]} onPress={() => setOpen(true)}>
        <Text style={[heading, { color: colors.link, textDecorationLine: 'underline' }]}>{TaxesFees}</Text>
        <View style={styles.inLine}>
          <Text style={heading}>{`${Per_Person} `}</Text>
          <InfoMark size={13} />
        </View>
      </PressArea>
      <TaxSheet priceBreakDownInfo={priceBreakDownInfo} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

function SubtotalHeading({ isCompact }: { isCompact: boolean }) {
  const styles = sheet(useColors());
  const { Subtotal, PriceIncludes, TaxAndFee, OurServicefee, TermCondition } = texts();
  if (!isCompact) return <Text style={styles.heading}>{Subtotal}</Text>;
  const { taxes, fees } = feePages();
  return (
    <View style={styles.inLine}>
      <Text style={styles.heading}>{Subtotal}</Text>
      <InfoPopover
        text={feeSentence(
          PriceIncludes,
          { text: TaxAndFee, ...taxes },
          { text: OurServicefee, ...fees },
          ` ${TermCondition}`,
        )}
      />
    </View>
  );
}

export function PriceBreakup({ panel, hasCar = false }: { panel: PricePanel; hasCar?: boolean }) {
  const styles = sheet(useColors());
  const { isCompact, hasTaxColumn, isStacked } = panel.layout;
  const rows = fareRows(panel.prices.flightPrice);
  const unitHeading = isCompact ? (
    <Text style={styles.heading}>{texts().PricePerPerson.replace('*', '')}</Text>
  ) : (
    <TaxHeader panel={panel} />
  );
  const taxHeading = hasTaxColumn && <TaxesHeading panel={panel} />;
  // In the stacked layout the rows contain the headings and their links. Without rows the header must show them.
  const hasHeadings = !isStacked || !rows.length;
  const cell = (heading: ReactNode, amount: number) =>
    isStacked ? <SumRow label={heading} value={amount} /> : amount;
  return (
    <>
      {isCompact && hasCar && (
        <Text style={styles.title}>
          {parameterizedString(texts().FlightPriceDetails, panel.currency.code)}
        </Text>
      )}
      <PriceRow
        panel={panel}
        label={<Text style={[styles.heading, styles.first]}>{texts().Travelers}</Text>}
        unit={hasHeadings && unitHeading}
        middle={hasHeadings && taxHeading}
        total={<SubtotalHeading isCompact={isCompact} />}
      />
      {rows.map((row) => {
        const { each, all } = farePrices(row);
        return (
          <PriceRow
            key={row.travelerType}
            panel={panel}
            label={travelerLabel(row, rows)}
            unit={cell(unitHeading, isCompact ? each : row.basePrice)}
            middle={hasTaxColumn && cell(taxHeading, row.tax)}
            total={all}
          />
        );
      })}
    </>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    title: { fontSize: 14, fontWeight: 'bold', color: colors.text, paddingVertical: 8 },
    heading: { fontSize: 11, lineHeight: 15, color: colors.textSoft, textAlign: 'right' },
    first: { textAlign: 'left' },
    bold: { fontWeight: 'bold' },
    press: { justifyContent: 'center', minHeight: 44 },
    atEnd: { alignItems: 'flex-end' },
    inLine: { flexDirection: 'row', alignItems: 'center' },
  }),
);
