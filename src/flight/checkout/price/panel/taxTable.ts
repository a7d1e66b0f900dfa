type Tax = { Code: string; Description: string; Amount: number };
type Entry = { PaxType: string; TaxBreakups?: Record<string, Tax> | Tax[] | null };
export type TaxBreakdown = Record<string, Entry> | Entry[];

const kinds = ['Adult', 'Senior', 'Child', 'Kid', 'Seat Infant', 'Lap Infant'];

/**
 * Returns the taxes of each traveller type, which the service sends under "0", "1" and so on. Other responses, such as
 * an error record, contain none.
 */
const taxEntries = (info: object | null | undefined): Entry[] =>
  Object.values((info ?? {}) as TaxBreakdown).filter((entry: Entry | null) => entry?.PaxType);

const nameOf = (tax: Tax | null) => tax?.Code || tax?.Description;

/**
 * Returns a table with a column for each traveller type. The rows are the taxes of the traveller type with the most
 * taxes.
 */
export function taxTable(info: object | null | undefined) {
  const entries = taxEntries(info).map(({ PaxType, TaxBreakups }) => ({
    PaxType,
    taxes: Object.values(TaxBreakups ?? {}).filter(nameOf),
  }));
  const columns = kinds.flatMap((kind) => entries.find(({ PaxType }) => PaxType === kind) ?? []);
  const longest = entries.reduce<Tax[]>((most, { taxes }) => (taxes.length > most.length ? taxes : most), []);
  return {
    columns: columns.map(({ PaxType }) => PaxType),
    rows: longest.map((row) => ({
      title: row.Code ? `${row.Description} (${row.Code})` : row.Description,
      amounts: columns.map(({ taxes }) => taxes.find((tax) => nameOf(tax) === nameOf(row))?.Amount),
    })),
  };
}
