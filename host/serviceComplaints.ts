import { noted } from './eventLog';

/** The stand-in services hold here what was wrong with a request. */
const HEADER = 'x-complaint';

const note = noted('services');

function tell(text: string | null | undefined, address: string): void {
  if (text) for (const complaint of JSON.parse(decodeURIComponent(text))) note(complaint, address);
}

/** Notes in the event log what the services complain about. */
export function watchServices(): void {
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    this.addEventListener('load', () => {
      // Asking for the single header would be an error in the console where another origin hides it.
      const found = new RegExp(`^${HEADER}: *(.*)$`, 'im').exec(this.getAllResponseHeaders());
      tell(found?.[1]?.trim(), this.responseURL);
    });
    send.call(this, body);
  };

  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const answer = await fetch(...request);
    tell(answer.headers.get(HEADER), answer.url);
    return answer;
  };
}
