import type { ComponentType } from 'react';
import { mount } from './fareList';
import { drawn, shown } from './screen';
import { showCards, signIn } from './tripList';

const CARD = '[data-testid^=trip-list-card]';
const PAGE = '[data-testid=trip-booking]';

const rest = () => new Promise((done) => setTimeout(done, 3000));

/** Presses a trip on which everything is on sale, and waits until all its answers are there. */
export async function openTrip(): Promise<HTMLElement> {
  await signIn('only=1');
  showCards();
  (await shown(CARD)).click();
  const page = await shown(PAGE);
  await rest();
  return page;
}

function textsIn(element: HTMLElement): string[] {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const texts: string[] = [];
  while (walker.nextNode()) texts.push(walker.currentNode.nodeValue ?? '');
  return texts;
}

/** From a press on a trip whose data is there to its page, or to a page that shows the same texts and nothing else. */
export async function tripPageTime(kind: 'page' | 'texts'): Promise<number> {
  const texts = textsIn(await openTrip());
  const { navigationRef } = require('../../src/trips/shell/app/navigationRef');
  navigationRef.goBack();
  while (document.querySelector(PAGE)) await drawn();
  await rest();
  const start = performance.now();
  if (kind === 'page') (await shown(CARD)).click();
  else mount(plainPage(texts));
  const page = await shown(PAGE);
  await drawn();
  const time = performance.now() - start;
  const missing = texts.length - textsIn(page).length;
  if (missing > texts.length / 10) throw new Error(`${missing} of ${texts.length} texts are not drawn`);
  return time;
}

const plainPage =
  (texts: string[]): ComponentType =>
  () => {
    const { ScrollView, Text } = require('react-native');
    return (
      <ScrollView testID="trip-booking">
        {texts.map((text, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing moves here
          <Text key={index}>{text}</Text>
        ))}
      </ScrollView>
    );
  };
