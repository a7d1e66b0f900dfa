import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';

/** Colour pairs that the brand's skins prescribe although their contrast is too low. */
const ACCEPTED_COLORS: readonly (readonly [text: string, ground: string])[] = [
  ['#118acb', '#ffffff'], // the calendar's focused tab and its return-flight offer
  ['#aaaaaa', '#ffffff'], // the calendar's weekdays
  ['#666666', '#abeff2'], // the part of a suggestion that matches the typed text
  ['#0073b3', '#ccedff'], // the label of the best fare
  ['#ffffff', '#00ab53'], // the label of fares with other dates or airports
  ['#006ee3', '#e9f2f7'], // the total price
  ['#63767e', '#e8ebf4'], // unselected tabs of the trip list
  ['#828fb0', '#242e48'], // the Trips app's tabs
  ['#ffffff', '#ff4600'], // the main button of a booked trip
  ['#006ee3', '#e6f1fc'], // the "View details" buttons of a booked trip
  ['#006ee3', '#e7efff'], // the selected tab in the details of a trip
  ['#6e7a9a', '#ffffff'], // the other tabs there, and small labels
  ['#1565ff', '#e6f1fc'], // a chosen bag or lounge
  ['#f35114', '#ffede5'], // an alert
  ['#848a93', '#fbfbfb'], // past or cancelled flights
  ['#ffffff', '#848a93'], // the dates of those flights
  ['#626f89', '#d9e2ea'], // the dates of those flights in an expanded card
  ['#ffffff', '#478fff'], // the heading of a super-saver fare in the dark theme
];

/**
 * Disabled axe rules. Most are about whole web pages, but the app is a screen inside one. `label-content-name-mismatch`
 * forbids dates that are read out in full but displayed short. Browsers now make scrollable areas focusable themselves.
 */
const DISABLED_RULES = [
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

const hasAcceptedColors = ({ colors }: Finding) =>
  ACCEPTED_COLORS.some(([text, ground]) => colors?.fgColor === text && colors.bgColor === ground);

/** Returns one line for each definite accessibility problem on the page. */
export async function findAccessibilityErrors(page: Page): Promise<string[]> {
  if (!(await page.evaluate('Boolean(globalThis.axe)'))) await page.evaluate(axe);
  const found = await page.evaluate(async (disabled) => {
    // An open dialog blocks everything behind it, so only the dialog is checked.
    const root = [...document.querySelectorAll('[role="dialog"][aria-modal="true"]')].at(-1) ?? document;
    const { violations } = await (globalThis as unknown as { axe: Axe }).axe.run(root, {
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
  }, DISABLED_RULES);
  return found
    .filter((finding: Finding) => !hasAcceptedColors(finding))
    .map(({ rule, text, colors }: Finding) => {
      const contrast = colors && ` ${colors.fgColor} on ${colors.bgColor} is ${colors.contrastRatio}`;
      return `${rule}${contrast ?? ''}: ${text}`;
    });
}
