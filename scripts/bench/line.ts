/**
 * One measurement of app code. Each file in `lines/` exports one. It runs in a fresh page, so `run` must load the
 * measured code with `require`. Returns milliseconds, or a count.
 */
export type BenchLine = { name: string; isCount?: boolean; run(): number | Promise<number> };
