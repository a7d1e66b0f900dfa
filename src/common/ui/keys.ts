import { Platform, type ViewProps } from 'react-native';

type KeyEvent = {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
  stopPropagation(): void;
};

// React Native's types do not include a browser's key events. The events are captured on their way down, since inputs
// do not pass them up to the views around them.
const onKeyDown = (handle: (event: KeyEvent) => void): ViewProps =>
  (Platform.OS === 'web' ? { onKeyDownCapture: handle } : {}) as ViewProps;

/** Runs the action of a key that is pressed while the focus is on the view or inside it. */
export const onKeys = (actions: Readonly<Record<string, () => void>>): ViewProps =>
  onKeyDown((event) => {
    const act = actions[event.key];
    if (!act) return;
    event.preventDefault();
    if (!event.repeat || event.key !== 'Enter') act();
  });

/**
 * Calls `leave` when Escape is pressed inside the view. Listens for the key's release and stops it, since an open sheet
 * would otherwise close too.
 */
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

const ROLES_PRESSED_BY_SPACE = /^(checkbox|radio|switch|tab)$/;

/**
 * Lets the space bar operate checkboxes, switches, radio buttons and tabs, which browsers support for buttons only.
 * Also makes a key that is held down press only once, so that it does not press what the first press has opened.
 */
export const pressedByKeys: ViewProps = onKeyDown((event) => {
  const element = event.currentTarget as HTMLElement;
  if (event.target !== element) return;
  const isSpace = event.key === ' ';
  const isPressedBySpace = isSpace && ROLES_PRESSED_BY_SPACE.test(element.getAttribute('role') ?? '');
  if (isPressedBySpace || (event.repeat && (isSpace || event.key === 'Enter'))) event.preventDefault();
  if (isPressedBySpace && !event.repeat) element.click();
});

const ARROW_STEPS: Readonly<Record<string, number>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
};

/**
 * For the view around a group of choices, each with `tabStop`. The arrow keys move between the choices, so that the
 * group is a single Tab stop. Enter selects. In a list below an input, only the up and down keys move.
 */
export const arrowsBetween = (roles: readonly string[], isBelowInput = false): ViewProps =>
  onKeyDown((event) => {
    const step = ARROW_STEPS[event.key];
    if (!step || (isBelowInput && !/Up|Down/.test(event.key))) return;
    const group = event.currentTarget as HTMLElement;
    const selectors = roles.map((role) => `[role="${role}"]:not([aria-disabled="true"])`);
    const choices = [
      ...group.querySelectorAll<HTMLElement>([...(isBelowInput ? ['input'] : []), ...selectors].join()),
    ];
    const next = choices[choices.indexOf(event.target as HTMLElement) + step];
    event.preventDefault();
    event.stopPropagation();
    next?.focus();
  });

/**
 * Sets whether Tab stops at a choice of a group. Only the selected choice should be a stop, or the first one if none is
 * selected. On phones, keyboards reach every choice.
 */
export const tabStop = (isStop: boolean): { tabIndex?: 0 | -1 } =>
  Platform.OS === 'web' ? { tabIndex: isStop ? 0 : -1 } : {};
