type Tax = { Code: string; Description: string; Amount: number };
type Entry = { PaxType: string; TaxBreakups?: Record<string, Tax> | Tax[] | null };
export type TaxBreakdown = Record<string, Entry> | Entry[];

const kinds = ['Adult', 'Senior', 'Child', 'Kid', 'Seat Infant', 'Lap Infant'];

/**
 * The entries stand under "0", "1" and so on, and so may their taxes. What else a service may answer, such as the record of
 * an error, holds none.
 */
const taxEntries = (info: object | null | undefined): Entry[] =>
  Object.values((info ?? {}) as TaxBreakdown).filter((entry: Entry | null) => entry?.PaxType);

/** Not every tax has a code. */
const nameOf = (tax: Tax | null) => tax?.Code || tax?.Description;

/** A column for each kind of traveller, a row for each tax of the one who pays most kinds of them. */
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
