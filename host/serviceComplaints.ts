import { logged } from './eventLog';

/** Response header in which the stand-in services report what was wrong with a request. */
const HEADER = 'x-complaint';

const note = logged('services');

function logComplaints(text: string | null | undefined, address: string): void {
  if (text) for (const complaint of JSON.parse(decodeURIComponent(text))) note(complaint, address);
}

export function logServiceComplaints(): void {
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    this.addEventListener('load', () => {
      // Reads all headers, since asking for a single one that another origin hides logs an error to the console.
      const found = new RegExp(`^${HEADER}: *(.*)$`, 'im').exec(this.getAllResponseHeaders());
      logComplaints(found?.[1]?.trim(), this.responseURL);
    });
    send.call(this, body);
  };

  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const answer = await fetch(...request);
    logComplaints(answer.headers.get(HEADER), answer.url);
    return answer;
  };
}
