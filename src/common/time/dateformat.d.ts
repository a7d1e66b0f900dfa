/**
 * Types the default export of `dateformat` as used by `formatDate`.
 */
declare module 'dateformat' {
  export default function dateFormat(date: Date, mask: string): string;
}
