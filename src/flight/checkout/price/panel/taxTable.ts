type Tax = { Code: string; Description: string; Amount: number };
type Entry = { PaxType: string; TaxBreakups?: Tax[] | null };
export type TaxBreakdown = Record<string, Entry> | Entry[];

const kinds = ['Adult', 'Senior', 'Child', 'Kid', 'Seat Infant', 'Lap Infant'];

/** The entries stand under "0", "1" and so on. */
export const taxEntries = (info: object | null | undefined): Entry[] =>
  Object.values((info ?? {}) as TaxBreakdown);

/** A column for each kind of traveller, a row for each tax of the one who pays most kinds of them. */
export function taxTable(info: object | null | undefined) {
  const entries = taxEntries(info).map(({ PaxType, TaxBreakups }) => ({ PaxType, taxes: TaxBreakups ?? [] }));
  const columns = kinds.flatMap((kind) => entries.find(({ PaxType }) => PaxType === kind) ?? []);
  const longest = entries.reduce<Tax[]>((most, { taxes }) => (taxes.length > most.length ? taxes : most), []);
  return {
    columns: columns.map(({ PaxType }) => PaxType),
    rows: longest.map(({ Code, Description }) => ({
      title: `${Description} (${Code})`,
      amounts: columns.map(({ taxes }) => taxes.find((tax) => tax.Code === Code)?.Amount),
    })),
  };
}
