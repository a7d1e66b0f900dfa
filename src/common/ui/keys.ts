import { Platform, type ViewProps } from 'react-native';

type KeyEvent = {
  key: string;
  /** The key is still held down. */
  repeat: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
  stopPropagation(): void;
};

// React Native knows no keys of a page, so its types do not either. An input keeps its keys from the views around it:
// they are heard on their way in.
const onKeyDown = (handle: (event: KeyEvent) => void): ViewProps =>
  (Platform.OS === 'web' ? { onKeyDownCapture: handle } : {}) as ViewProps;

/** What each key does while the focus is on a view or inside it. */
export const onKeys = (actions: Readonly<Record<string, () => void>>): ViewProps =>
  onKeyDown((event) => {
    const act = actions[event.key];
    if (!act) return;
    event.preventDefault();
    if (!event.repeat || event.key !== 'Enter') act();
  });

/** Escape leaves what has the focus, and nothing below it: an open sheet listens for the key's release as well. */
export const onEscape = (leave: () => void): ViewProps =>
  (Platform.OS === 'web'
    ? {
        onKeyUp(event: KeyEvent) {
          const isInside = (event.currentTarget as HTMLElement).contains(event.target as HTMLElement);
          if (event.key !== 'Escape' || !isInside) return;
          event.stopPropagation();
          leave();
        },
      }
    : {}) as ViewProps;

const TICKED = /^(checkbox|radio|switch|tab)$/;

/**
 * The space bar ticks, switches and chooses too: of itself a browser lets it press buttons only. And a key that is held
 * down presses once, or it would go on to press what the first press has opened.
 */
export const pressedByKeys: ViewProps = onKeyDown((event) => {
  const element = event.currentTarget as HTMLElement;
  if (event.target !== element) return;
  const isSpace = event.key === ' ';
  const isTick = isSpace && TICKED.test(element.getAttribute('role') ?? '');
  if (isTick || (event.repeat && (isSpace || event.key === 'Enter'))) event.preventDefault();
  if (isTick && !event.repeat) element.click();
});

const STEPS: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/**
 * For the view around choices that belong together, each with `tabStop`: the arrow keys move from one to the next, so
 * that the Tab key stops once at them all. `Enter` chooses. In a list below an input only up and down do so.
 */
export const arrowsBetween = (roles: readonly string[], isBelowInput = false): ViewProps =>
  onKeyDown((event) => {
    const step = STEPS[event.key];
    if (!step || (isBelowInput && !/Up|Down/.test(event.key))) return;
    const group = event.currentTarget as HTMLElement;
    const wanted = roles.map((role) => `[role="${role}"]:not([aria-disabled="true"])`);
    const choices = [
      ...group.querySelectorAll<HTMLElement>([...(isBelowInput ? ['input'] : []), ...wanted].join()),
    ];
    const next = choices[choices.indexOf(event.target as HTMLElement) + step];
    event.preventDefault();
    event.stopPropagation();
    next?.focus();
  });

/** Whether the Tab key stops at a choice: at the chosen one, else at the first. A phone's keyboard finds them all. */
export const tabStop = (isStop: boolean): { tabIndex?: 0 | -1 } =>
  Platform.OS === 'web' ? { tabIndex: isStop ? 0 : -1 } : {};
