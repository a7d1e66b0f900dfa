import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';

/** Texts whose colours are given with the brand's skins, [text, ground], though they are hard to read. */
const GIVEN_COLORS: readonly (readonly [text: string, ground: string])[] = [
  ['#118acb', '#ffffff'], // the calendar's focused tab and its offer of a return
  ['#aaaaaa', '#ffffff'], // the calendar's weekdays
  ['#666666', '#abeff2'], // the typed word in a suggestion
  ['#0073b3', '#ccedff'], // the mark of the best fare
  ['#ffffff', '#00ab53'], // what tells of other dates and airports
  ['#006ee3', '#e9f2f7'], // the total price
  ['#63767e', '#e8ebf4'], // kinds of booked trips that are not shown
  ['#828fb0', '#242e48'], // the Trips app's tabs
  ['#ffffff', '#ff4600'], // the main button of a booked trip
  ['#006ee3', '#e6f1fc'], // what opens more there
  ['#006ee3', '#e7efff'], // the chosen tab
  ['#6e7a9a', '#ffffff'], // the other tabs
  ['#1565ff', '#e6f1fc'], // a chosen bag or lounge
  ['#f35114', '#ffede5'], // an alert
  ['#848a93', '#fbfbfb'], // flights that are over or canceled
  ['#ffffff', '#848a93'], // their days
  ['#626f89', '#d9e2ea'], // their days in the open card
  ['#ffffff', '#478fff'], // the head of a super-saver fare in the dark
];

/**
 * Rules for whole web pages, for the app is a screen inside one; one that wants dates read out as short as they are
 * shown; and one for what browsers see to by now: that keys reach an area that scrolls.
 */
const NOT_ASKED = [
  'page-has-heading-one',
  'region',
  'landmark-one-main',
  'html-has-lang',
  'meta-viewport',
  'label-content-name-mismatch',
  'scrollable-region-focusable',
];

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

type Colors = { fgColor?: string; bgColor?: string; contrastRatio?: number };
type Finding = { rule: string; where: string; text: string; colors?: Colors };
type AxeNode = { target: unknown[]; html: string; any: { data?: Colors }[] };
type Axe = {
  run(context: unknown, options: object): Promise<{ violations: { id: string; nodes: AxeNode[] }[] }>;
};

const isGiven = ({ colors }: Finding) =>
  GIVEN_COLORS.some(([text, ground]) => colors?.fgColor === text && colors.bgColor === ground);

/** What on the page is surely wrong for those who hear it, use a keyboard or need contrast: one line each. */
export async function findBarriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate('Boolean(globalThis.axe)'))) await page.evaluate(axe);
  const found = await page.evaluate(async (disabled) => {
    // Nothing reaches what lies behind an open dialog.
    const front = [...document.querySelectorAll('[role="dialog"][aria-modal="true"]')].at(-1) ?? document;
    const { violations } = await (globalThis as unknown as { axe: Axe }).axe.run(front, {
      resultTypes: ['violations'],
      rules: Object.fromEntries(disabled.map((rule) => [rule, { enabled: false }])),
    });
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ target, html, any }) => ({
        rule: id,
        where: target.join(' '),
        text: html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160),
        colors: id === 'color-contrast' ? any[0]?.data : undefined,
      })),
    );
  }, NOT_ASKED);
  return found
    .filter((finding: Finding) => !isGiven(finding))
    .map(({ rule, text, colors }: Finding) => {
      const contrast = colors && ` ${colors.fgColor} on ${colors.bgColor} is ${colors.contrastRatio}`;
      return `${rule}${contrast ?? ''}: ${text}`;
    });
}
