/**
 * A measure of app code, one file in lines/. It runs in a fresh page, so it loads what it measures by `require`
 * inside `run`, and answers milliseconds.
 */
export type BenchLine = { name: string; run(): number | Promise<number> };
