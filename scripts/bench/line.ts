/**
 * A measure of app code, one file in lines/. It runs in a fresh page, so it loads what it measures by `require`
 * inside `run`, and answers milliseconds, or how many of what `counts` names.
 */
export type BenchLine = { name: string; counts?: string; run(): number | Promise<number> };
