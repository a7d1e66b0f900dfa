import type { BenchLine } from '../line';
import { nextFrame, openHomeSearch, shown, type } from '../screen';

/** Resolves within the change of the page that brings the text, before the browser draws it. */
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
    (await shown('[aria-label="Where to?"]')).click();
    const input = (await shown('input')) as HTMLInputElement;
    const places = appears('Matching lon');
    type(input, 'lon');
    await places;
    const start = performance.now();
    type(input, 'lond');
    await nextFrame();
    // The task after a frame's callbacks runs once the frame has been drawn.
    await new Promise((drawn) => setTimeout(drawn));
    if (input.value !== 'lond') throw new Error(`the input shows "${input.value}"`);
    return performance.now() - start;
  },
};
export default line;
