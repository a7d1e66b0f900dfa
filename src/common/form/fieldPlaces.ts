import type { View } from 'react-native';
import { inFocus } from '../ui/inFocus';

type Place = { view: View | null; focus?: () => void };
type Spot = { x: number; y: number; width: number };

const spotOf = (view: View) =>
  new Promise<Spot>((resolve) => {
    view.measureInWindow((x, y, width) => resolve({ x, y, width }));
  });

/** Where the fields of a form are on the screen. Fields come and go, so their order is read from the screen. */
export function createFieldPlaces(scrollTo?: (view: View) => void) {
  const places = new Map<string, Place>();

  /** The shown fields among the given ones, from top to bottom. What is folded away has no width. */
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
    /** Gives back what forgets the field. */
    add(name: string, place: Place): () => void {
      places.set(name, place);
      return () => {
        if (places.get(name) === place) places.delete(name);
      };
    },
    /** Scrolls to a field whose suggestions would stand below the page, where the form's owner can scroll. */
    makeRoomBelow(name: string): void {
      const view = places.get(name)?.view;
      if (view) scrollTo?.(view);
    },
    viewOf: (name: string): View | null => places.get(name)?.view ?? null,
    /** The one that stands highest, such as the first with an error. */
    async first(names: Iterable<string>): Promise<{ name: string; view: View } | undefined> {
      return (await inOrder(names))[0];
    },
    /** Moves on from a field whose editing is done. Whoever has gone elsewhere from there stays where he is. */
    async focusNext(name: string, from: unknown = inFocus()): Promise<void> {
      const fields = await inOrder(places.keys());
      const now = inFocus();
      if (now && now !== from) return;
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
