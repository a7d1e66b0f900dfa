import type { Traveller } from './journey';

/** Runs in the page, before the app: notes what a screen reader says there without being led to it. */
function listen(): void {
  const said: string[] = [];
  const last = new WeakMap<Element, string>();
  const live = '[role="alert"], [role="status"], [aria-live="polite"], [aria-live="assertive"]';
  const wordsOf = (node: Node): string => {
    if (node instanceof Text) return node.data;
    if (!(node instanceof HTMLElement) || node.ariaHidden === 'true' || !node.getClientRects().length)
      return '';
    if (node.ariaLabel) return ` ${node.ariaLabel} `;
    const words = [...node.childNodes].map(wordsOf).join('');
    return getComputedStyle(node).display === 'inline' ? words : ` ${words} `;
  };
  const tell = (region: Element) => {
    if (region.closest('[inert], [aria-hidden="true"]')) return;
    const words = wordsOf(region).replace(/\s+/g, ' ').trim();
    if (words && words !== last.get(region)) said.push(words);
    last.set(region, words);
  };
  new MutationObserver((changes) => {
    const regions = new Set<Element>();
    for (const { target, addedNodes, type } of changes) {
      const region = (target instanceof Element ? target : target.parentElement)?.closest(live);
      if (region && (type === 'characterData' || addedNodes.length)) regions.add(region);
      // Of what comes up with its words, only alerts are sure to be told.
      if (region) continue;
      for (const added of addedNodes) {
        if (!(added instanceof Element)) continue;
        if (added.matches('[role="alert"]')) regions.add(added);
        for (const alert of added.querySelectorAll('[role="alert"]')) regions.add(alert);
      }
    }
    for (const region of regions) tell(region);
  }).observe(document, { subtree: true, childList: true, characterData: true });
  // Sheets and new screens are told by the focus that they take.
  document.addEventListener('focusin', ({ target, relatedTarget }) => {
    const element = target as HTMLElement;
    const sheet = element.closest('[aria-modal="true"]');
    if (sheet?.ariaLabel && !sheet.contains(relatedTarget as Node)) said.push(sheet.ariaLabel);
    if (element.matches('h1, h2, h3, [role="heading"]')) said.push(element.textContent);
  });
  Object.assign(globalThis, { SAID: said });
}

/** From the next page that is opened on. */
export async function openEars({ page, waitsFor }: Traveller) {
  await page.addInitScript(listen);
  /** Waits until it is said, and gives all that was said since the last time. */
  return async (words: RegExp): Promise<string[]> => {
    await waitsFor(new Function(`return SAID.some((words) => ${words}.test(words))`) as () => boolean);
    return page.evaluate(() => (globalThis as unknown as { SAID: string[] }).SAID.splice(0));
  };
}
