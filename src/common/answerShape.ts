type Kind = 'string' | 'number' | 'boolean' | 'object' | 'array' | 'null';
/** The fields without which the record is of no use, each with its kind. */
type Fields = Readonly<Record<string, Kind>>;

/** What a service must answer: a list, a record with these fields, one of several such records, or just no web page. */
export type AnswerShape = 'array' | 'data' | Fields | readonly Fields[];

/** A sign-in page of a network, or an error page, comes with a good status too. It answers no question for a record. */
export const isPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

const isOf = (value: unknown, kind: Kind): boolean => {
  if (kind === 'array') return Array.isArray(value);
  if (kind === 'null') return value === null;
  return value !== null && !Array.isArray(value) && typeof value === kind;
};

/** Whether a service answered what was asked. An error page or an empty record comes with a good status too. */
export function hasShape(answer: unknown, shape: AnswerShape): boolean {
  if (shape === 'array') return Array.isArray(answer);
  if (shape === 'data') return !isPage(answer);
  if (!isOf(answer, 'object')) return false;
  const record = answer as Record<string, unknown>;
  const alternatives = Array.isArray(shape) ? (shape as readonly Fields[]) : [shape as Fields];
  return alternatives.some((fields) =>
    Object.entries(fields).every(([field, kind]) => isOf(record[field], kind)),
  );
}
