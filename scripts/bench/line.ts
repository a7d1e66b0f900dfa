/**
 * A measure of app code, one file in lines/. It runs in a fresh page, so it loads what it measures by `require`
 * inside `run`, and answers milliseconds, or a count.
 */
export type BenchLine = { name: string; isCount?: boolean; run(): number | Promise<number> };
