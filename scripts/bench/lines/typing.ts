import type { BenchLine } from '../line';
import { letterTime, openHomeSearch, type, waitForElement } from '../screen';

/** Resolves as soon as the text is in the page, before the browser paints it. */
const appears = (text: string) =>
  new Promise<void>((done) => {
    const observer = new MutationObserver(() => {
      if (!document.body.textContent!.includes(text)) return;
      observer.disconnect();
      done();
    });
    observer.observe(document.body, { childList: true, subtree: true, characterData: true });
  });

const line: BenchLine = {
  name: 'From a letter to its drawing, new places coming in',
  async run() {
    openHomeSearch();
    (await waitForElement('[aria-label="Where to?"]')).click();
    const input = (await waitForElement('input')) as HTMLInputElement;
    const places = appears('Matching lon');
    type(input, 'lon');
    await places;
    return letterTime(input, 'lond');
  },
};
export default line;
