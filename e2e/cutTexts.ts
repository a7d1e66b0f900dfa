import type { Page } from 'playwright-core';

/**
 * Returns one line for each text that overflows the window, its button or a container that clips it. Text that can be
 * scrolled into view does not count.
 */
export const findCutTexts = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    type Frame = { box: DOMRect; clipsX: boolean; clipsY: boolean };
    const buttons = '[role="button"], [role="tab"], [role="radio"], [role="checkbox"]';
    const framesOf = (text: Element): Frame[] => {
      const frames: Frame[] = [];
      let scrollsX = false;
      let scrollsY = false;
      for (let around: Element | null = text; around; around = around.parentElement) {
        const { overflowX, overflowY } = getComputedStyle(around);
        const isButton = around.matches(buttons);
        scrollsX ||= overflowX === 'auto' && around.scrollWidth > around.clientWidth;
        scrollsY ||= overflowY === 'auto';
        const clipsX = !scrollsX && (isButton || overflowX !== 'visible');
        const clipsY = !scrollsY && (isButton || overflowY !== 'visible');
        if (clipsX || clipsY) frames.push({ box: around.getBoundingClientRect(), clipsX, clipsY });
      }
      frames.push({ box: new DOMRect(0, 0, innerWidth, innerHeight), clipsX: !scrollsX, clipsY: false });
      return frames;
    };
    const leaves = (word: DOMRect, { box, clipsX, clipsY }: Frame) =>
      (clipsX && (word.right > box.right + 2 || word.left < box.left - 2)) ||
      // Letters are not as tall as the line box that is measured here.
      (clipsY && (word.bottom > box.bottom + 4 || word.top < box.top - 4));

    const found = new Set<string>();
    const root = [...document.querySelectorAll('[role="dialog"][aria-modal="true"]')].at(-1) ?? document;
    for (const text of root.querySelectorAll('[dir="auto"]:not([aria-hidden="true"] *)')) {
      if (!text.textContent || !text.checkVisibility({ opacityProperty: true })) continue;
      const frames = framesOf(text);
      // Each word is measured by itself, since a space at the end of a line may stick out.
      const walker = document.createTreeWalker(text, NodeFilter.SHOW_TEXT);
      while (walker.nextNode()) {
        for (const { 0: word, index } of walker.currentNode.textContent!.matchAll(/\S+/g)) {
          const range = document.createRange();
          range.setStart(walker.currentNode, index);
          range.setEnd(walker.currentNode, index + word.length);
          const place = range.getBoundingClientRect();
          if (frames.some((frame) => leaves(place, frame))) found.add(`cut text: ${text.textContent}`);
        }
      }
    }
    return [...found];
  });

/**
 * Doubles the size of all texts on pages opened from now on. Texts with a size limit grow only up to it, as on a phone.
 */
export async function doubleTextSize(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const enlarged = (size: string) => `calc(${size} * var(--text-scale, 2))`;
    const { insertRule } = CSSStyleSheet.prototype;
    CSSStyleSheet.prototype.insertRule = function (rule, index) {
      const larger = rule.replace(
        /(font-size|line-height): ?([\d.]+px)/g,
        (_, name, size) => `${name}:${enlarged(size)}`,
      );
      return insertRule.call(this, larger, index);
    };
    type Fiber = { type: unknown; memoizedProps?: { maxFontSizeMultiplier?: number }; return?: Fiber };
    /**
     * Returns the text's `maxFontSizeMultiplier`. Browsers ignore that prop, so it is read from the React component
     * that rendered the element.
     */
    const limitOf = (element: Element): number | undefined => {
      const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$'));
      let fiber = key && (element as unknown as Record<string, Fiber>)[key]?.return;
      while (fiber && typeof fiber.type !== 'string') {
        if (fiber.memoizedProps?.maxFontSizeMultiplier) return fiber.memoizedProps.maxFontSizeMultiplier;
        fiber = fiber.return;
      }
      return undefined;
    };
    const enlarge = (element: Element) => {
      const { style } = element as HTMLElement;
      if (!style || element.closest('svg')) return;
      const limit = limitOf(element);
      if (limit) style.setProperty('--text-scale', String(Math.min(limit, 2)));
      // Sizes computed while rendering are inline styles and not in a style sheet.
      for (const name of ['fontSize', 'lineHeight'] as const)
        if (style[name].endsWith('px')) style[name] = enlarged(style[name]);
    };
    new MutationObserver((changes) => {
      // The app reads the text scale from the root element's font size.
      document.documentElement.style.fontSize ||= '200%';
      for (const { target, addedNodes } of changes) {
        enlarge(target as Element);
        for (const added of addedNodes) {
          if (added instanceof Element)
            for (const one of [added, ...added.querySelectorAll('*')]) enlarge(one);
        }
      }
    }).observe(document, { attributes: true, attributeFilter: ['style'], childList: true, subtree: true });
  });
}
