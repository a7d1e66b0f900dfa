type Tax = { Code: string; Description: string; Amount: number };
type TravellerTaxes = { PaxType: string; TaxBreakups?: Record<string, Tax> | Tax[] | null };
export type TaxBreakdown = Record<string, TravellerTaxes> | TravellerTaxes[];

const columnOrder = ['Adult', 'Senior', 'Child', 'Kid', 'Seat Infant', 'Lap Infant'];

/**
 * Returns the taxes of each traveller type, which the service sends under "0", "1" and so on. Other responses, such as
 * an error record, contain none.
 */
const taxEntries = (info: object | null | undefined): TravellerTaxes[] =>
  Object.values((info ?? {}) as TaxBreakdown).filter((entry: TravellerTaxes | null) => entry?.PaxType);

const taxKey = (tax: Tax | null) => tax?.Code || tax?.Description;

/**
 * Returns a table with a column for each traveller type. The rows are the taxes of the traveller type with the most
 * taxes.
 */
export function taxTable(info: object | null | undefined) {
  const entries = taxEntries(info).map(({ PaxType, TaxBreakups }) => ({
    PaxType,
    taxes: Object.values(TaxBreakups ?? {}).filter(taxKey),
  }));
  const columns = columnOrder.flatMap((kind) => entries.find(({ PaxType }) => PaxType === kind) ?? []);
  const longest = entries.reduce<Tax[]>((most, { taxes }) => (taxes.length > most.length ? taxes : most), []);
  return {
    columns: columns.map(({ PaxType }) => PaxType),
    rows: longest.map((row) => ({
      title: row.Code ? `${row.Description} (${row.Code})` : row.Description,
      amounts: columns.map(({ taxes }) => taxes.find((tax) => taxKey(tax) === taxKey(row))?.Amount),
    })),
  };
}
