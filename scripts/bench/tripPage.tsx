import type { ComponentType } from 'react';
import { mount } from './fareList';
import { nextFrame, nextPaint, waitForElement } from './screen';
import { showCards, signIn } from './tripList';

const CARD = '[data-testid^=trip-list-card]';
const PAGE = '[data-testid=trip-booking]';

const STILL_MS = 600;

/** Waits until the page has not changed for `STILL_MS`. */
function rest(): Promise<void> {
  return new Promise((done) => {
    let waiting: ReturnType<typeof setTimeout>;
    const observer = new MutationObserver(wait);
    function wait() {
      clearTimeout(waiting);
      waiting = setTimeout(() => {
        observer.disconnect();
        done();
      }, STILL_MS);
    }
    observer.observe(document.body, { childList: true, subtree: true, characterData: true });
    wait();
  });
}

/** Opens a sample trip with almost every extra on sale, and waits until its page has stopped changing. */
export async function openTrip(): Promise<HTMLElement> {
  // Marks the tour of that trip's page as seen.
  localStorage.setItem('coach_marks_shown_booking_details', '"[4102801]"');
  await signIn('only=1');
  showCards();
  (await waitForElement(CARD)).click();
  const page = await waitForElement(PAGE);
  await rest();
  return page;
}

function textsIn(element: HTMLElement, isInSight = false): string[] {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const texts: string[] = [];
  while (walker.nextNode()) {
    const top = isInSight ? walker.currentNode.parentElement!.getBoundingClientRect().top : 0;
    if (top < window.innerHeight) texts.push(walker.currentNode.nodeValue ?? '');
  }
  return texts;
}

const isThere = (page: HTMLElement, texts: string[]) => {
  const there = new Set(textsIn(page));
  return texts.filter((text) => !there.has(text)).length <= texts.length / 10;
};

/**
 * Measures the time from pressing a trip that is already loaded until its first screen or its whole page is painted, in
 * ms. With "texts", measures a page that shows only the same texts.
 */
export async function tripPageTime(kind: 'screen' | 'page' | 'texts'): Promise<number> {
  const before = await openTrip();
  const texts = textsIn(before, kind === 'screen');
  const { navigationRef } = require('../../src/trips/shell/app/navigationRef');
  navigationRef.goBack();
  while (document.querySelector(PAGE)) await nextPaint();
  await rest();
  const start = performance.now();
  if (kind === 'texts') mount(plainPage(texts));
  else (await waitForElement(CARD)).click();
  const page = await waitForElement(PAGE);
  while (!isThere(page, texts)) await nextFrame();
  await nextPaint();
  return performance.now() - start;
}

const plainPage =
  (texts: string[]): ComponentType =>
  () => {
    const { ScrollView, Text } = require('react-native');
    return (
      <ScrollView testID="trip-booking">
        {texts.map((text, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the texts never change their order
          <Text key={index}>{text}</Text>
        ))}
      </ScrollView>
    );
  };
