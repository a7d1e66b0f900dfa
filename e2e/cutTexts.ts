import type { Page } from 'playwright-core';

/** Texts that do not fit into what is pressed to choose them: one line each. */
export const findCutTexts = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const isShown = (element: Element) => element.checkVisibility({ opacityProperty: true });
    const found = new Set<string>();
    const front = [...document.querySelectorAll('[role="dialog"][aria-modal="true"]')].at(-1) ?? document;
    for (const button of front.querySelectorAll(
      '[role="button"], [role="tab"], [role="radio"], [role="checkbox"]',
    )) {
      const frame = button.getBoundingClientRect();
      for (const text of button.querySelectorAll('[dir="auto"]')) {
        if (!text.textContent || !isShown(text)) continue;
        // Word by word: a space at the end of a line may hang out of its place.
        const words = document.createTreeWalker(text, NodeFilter.SHOW_TEXT);
        let leaves = false;
        while (words.nextNode()) {
          for (const { 0: word, index } of words.currentNode.textContent!.matchAll(/\S+/g)) {
            const range = document.createRange();
            range.setStart(words.currentNode, index);
            range.setEnd(words.currentNode, index + word.length);
            const place = range.getBoundingClientRect();
            leaves ||=
              place.bottom > frame.bottom + 2 || place.top < frame.top - 2 || place.right > frame.right + 2;
          }
        }
        if (leaves) found.add(`cut text: ${text.textContent}`);
      }
    }
    return [...found];
  });

/** Draws every text in twice its size from now on, as a phone does for those who ask for it. */
export async function doubleTexts(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const twice = (rule: string) =>
      rule.replace(
        /(font-size|line-height): ?([\d.]+)px/g,
        (_, name, size) => `${name}:${2 * Number(size)}px`,
      );
    const { insertRule } = CSSStyleSheet.prototype;
    CSSStyleSheet.prototype.insertRule = function (rule, index) {
      return insertRule.call(this, twice(rule), index);
    };
    // Sizes that are worked out while drawing stand at the element itself.
    const enlarged = new WeakMap<Element, string>();
    const enlarge = (element: Element) => {
      const { style } = element as HTMLElement;
      const size = style?.fontSize;
      if (!size?.endsWith('px') || enlarged.get(element) === size || element.closest('svg')) return;
      style.fontSize = `${2 * Number.parseFloat(size)}px`;
      enlarged.set(element, style.fontSize);
    };
    new MutationObserver((changes) => {
      // The app asks there for the size of texts.
      document.documentElement.style.fontSize ||= '200%';
      for (const { target, addedNodes } of changes) {
        enlarge(target as Element);
        for (const added of addedNodes) {
          if (added instanceof Element)
            for (const one of [added, ...added.querySelectorAll('[style]')]) enlarge(one);
        }
      }
    }).observe(document, { attributes: true, attributeFilter: ['style'], childList: true, subtree: true });
  });
}
