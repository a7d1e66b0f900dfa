export function getOffset(element: Element): { top: number; left: number } {
  const box = element.getBoundingClientRect();
  return { top: box.top + window.scrollY, left: box.left + window.scrollX };
}

export function openURLInNewWindow(address: string, name: string, width?: number, height?: number): void {
  window.open(
    address,
    name,
    `width=${width || 540},height=${height || 1000},resizable=no,scrollbars=yes,toolbar=no,status=no,titlebar=no`,
  );
}

type PointerLikeEvent = { type: string; stopPropagation(): void };

/** Returns a handler that ignores the emulated mouse press that a browser sends after a touch. */
export function checkMouseEventAfterTouch<E extends PointerLikeEvent>(
  owner: object,
  name: string,
  handler: (event?: E) => void,
) {
  const flags = owner as Record<string, unknown>;
  const flag = `touch_event_${name}`;
  return (event?: E) => {
    if (event?.type === 'touchstart') flags[flag] = true;
    if (event?.type === 'mousedown' && flags[flag]) {
      flags[flag] = false;
      event.stopPropagation();
    } else {
      handler.call(owner, event);
    }
  };
}

/** Returns all values of each key in order. Keys are in lower case. The text must start with "?". */
export function parseQueryParams(text: string): Record<string, (string | undefined)[]> {
  // Has no prototype, because a query may contain keys such as "constructor".
  const params: Record<string, (string | undefined)[]> = Object.create(null);
  for (const pair of text.slice(1).split('&')) {
    const [key = '', value] = pair.split('=');
    const name = key.toLowerCase();
    params[name] = [...(params[name] ?? []), value];
  }
  return params;
}
