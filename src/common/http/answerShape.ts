type Kind = 'string' | 'number' | 'boolean' | 'object' | 'array' | 'null';
/** Required fields of a record, each with its type. */
type Fields = Readonly<Record<string, Kind>>;

/**
 * Expected shape of a response: a list, a record with these fields, one of several such records, or anything but a web
 * page ("data").
 */
export type AnswerShape = 'array' | 'data' | Fields | readonly Fields[];

/** True for a web page. Networks with a sign-in page, and some error pages, respond with a success status. */
export const isWebPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

const isOf = (value: unknown, kind: Kind): boolean => {
  if (kind === 'array') return Array.isArray(value);
  if (kind === 'null') return value === null;
  return value !== null && !Array.isArray(value) && typeof value === kind;
};

/**
 * True if a response has the expected shape. The status is not enough, since error pages and empty records may come
 * with a success status.
 */
export function hasShape(answer: unknown, shape: AnswerShape): boolean {
  if (shape === 'array') return Array.isArray(answer);
  if (shape === 'data') return !isWebPage(answer);
  if (!isOf(answer, 'object')) return false;
  const record = answer as Record<string, unknown>;
  const alternatives = Array.isArray(shape) ? (shape as readonly Fields[]) : [shape as Fields];
  return alternatives.some((fields) =>
    Object.entries(fields).every(([field, kind]) => isOf(record[field], kind)),
  );
}
