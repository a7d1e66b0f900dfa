import type { View } from 'react-native';
import { focusedElement } from '../ui/focusedElement';

type Place = { view: View | null; focus?: () => void };
type Spot = { x: number; y: number; width: number };

const spotOf = (view: View) =>
  new Promise<Spot>((resolve) => {
    view.measureInWindow((x, y, width) => resolve({ x, y, width }));
  });

/**
 * Keeps track of a form's fields. Since fields come and go, their order is determined from their positions on the
 * screen.
 */
export function createFieldPlaces(scrollTo?: (view: View) => void) {
  const places = new Map<string, Place>();

  /** Returns the visible ones of the given fields from top to bottom. Collapsed fields have no width. */
  async function inOrder(names: Iterable<string>) {
    const found = [...names].flatMap((name) => {
      const place = places.get(name);
      return place?.view ? [{ name, place, view: place.view }] : [];
    });
    const spots = await Promise.all(found.map(({ view }) => spotOf(view)));
    return found
      .map((field, index) => ({ ...field, ...spots[index]! }))
      .filter(({ width }) => width > 0)
      .sort((a, b) => a.y - b.y || a.x - b.x);
  }

  return {
    add(name: string, place: Place): () => void {
      places.set(name, place);
      return () => {
        if (places.get(name) === place) places.delete(name);
      };
    },
    /** Scrolls to a field, if the form's owner can scroll, so that its suggestions do not end up below the screen. */
    makeRoomBelow(name: string): void {
      const view = places.get(name)?.view;
      if (view) scrollTo?.(view);
    },
    viewOf: (name: string): View | null => places.get(name)?.view ?? null,
    /** Returns the topmost of the given fields, for example the first with an error. */
    async first(names: Iterable<string>): Promise<{ name: string; view: View } | undefined> {
      return (await inOrder(names))[0];
    },
    /** Focuses the next field after one is complete, unless the traveller has already moved the focus elsewhere. */
    async focusNext(name: string, from: unknown = focusedElement()): Promise<void> {
      const fields = await inOrder(places.keys());
      const focused = focusedElement();
      if (focused && focused !== from) return;
      const index = fields.findIndex((field) => field.name === name);
      if (index !== -1)
        fields
          .slice(index + 1)
          .find(({ place }) => place.focus)
          ?.place.focus?.();
    },
  };
}

export type FieldPlaces = ReturnType<typeof createFieldPlaces>;
