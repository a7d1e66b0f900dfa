export type Option<Value> = { value: Value; text: string };

export const textOptions = (...texts: string[]): readonly Option<string>[] =>
  texts.map((text) => ({ value: text, text }));

export const numberOptions = (from: number, to: number): readonly Option<number>[] =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ value: from + index, text: String(from + index) }));
