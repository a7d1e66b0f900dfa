import type { Traveller } from './journey';

/** Injected before the app loads. Records what a screen reader would announce by itself. */
function listen(): void {
  const announced: string[] = [];
  const last = new WeakMap<Element, string>();
  const live = '[role="alert"], [role="status"], [aria-live="polite"], [aria-live="assertive"]';
  const spokenText = (node: Node): string => {
    if (node instanceof Text) return node.data;
    if (!(node instanceof HTMLElement) || node.ariaHidden === 'true' || !node.getClientRects().length)
      return '';
    if (node.ariaLabel) return ` ${node.ariaLabel} `;
    const text = [...node.childNodes].map(spokenText).join('');
    return getComputedStyle(node).display === 'inline' ? text : ` ${text} `;
  };
  const recordRegion = (region: Element) => {
    if (region.closest('[inert], [aria-hidden="true"]')) return;
    const text = spokenText(region).replace(/\s+/g, ' ').trim();
    if (text && text !== last.get(region)) announced.push(text);
    last.set(region, text);
  };
  new MutationObserver((changes) => {
    const regions = new Set<Element>();
    for (const { target, addedNodes, type } of changes) {
      const region = (target instanceof Element ? target : target.parentElement)?.closest(live);
      if (region && (type === 'characterData' || addedNodes.length)) regions.add(region);
      // Screen readers reliably announce a live region that is inserted with its text only if it is an alert.
      if (region) continue;
      for (const added of addedNodes) {
        if (!(added instanceof Element)) continue;
        if (added.matches('[role="alert"]')) regions.add(added);
        for (const alert of added.querySelectorAll('[role="alert"]')) regions.add(alert);
      }
    }
    for (const region of regions) recordRegion(region);
  }).observe(document, { subtree: true, childList: true, characterData: true });
  // Dialogs and new screens are announced because they take the focus.
  document.addEventListener('focusin', ({ target, relatedTarget }) => {
    const element = target as HTMLElement;
    const sheet = element.closest('[aria-modal="true"]');
    if (sheet?.ariaLabel && !sheet.contains(relatedTarget as Node)) announced.push(sheet.ariaLabel);
    if (element.matches('h1, h2, h3, [role="heading"]')) announced.push(element.textContent);
  });
  Object.assign(globalThis, { SAID: announced });
}

/** Starts recording announcements on the next page that is opened. */
export async function startScreenReader({ page, waitsFor }: Traveller) {
  await page.addInitScript(listen);
  /** Waits for a matching announcement. Returns all announcements since the previous call. */
  return async (text: RegExp): Promise<string[]> => {
    await waitsFor(new Function(`return SAID.some((words) => ${text}.test(words))`) as () => boolean);
    return page.evaluate(() => (globalThis as unknown as { SAID: string[] }).SAID.splice(0));
  };
}
