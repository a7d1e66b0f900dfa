import type { BenchLine } from './line';

type Context = { keys(): string[]; (file: string): { default: BenchLine } };
declare const require: { context(folder: string, deep: boolean, files: RegExp): Context };

const files = require.context('./lines', false, /\.ts$/);
const lines = files.keys().map((file) => files(file).default);

Object.assign(globalThis, {
  BENCH: {
    lines: () => lines.map(({ name, isCount }) => ({ name, isCount })),
    run: (index: number) => lines[index]!.run(),
  },
});
