import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { isIOS } from '../platformValues';

/** How much of the screen the keyboard hides, 0 while it is away. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    // An iPhone tells beforehand, so that what is above moves with it.
    const phase = isIOS ? 'Will' : 'Did';
    const listeners = [
      Keyboard.addListener(`keyboard${phase}Show`, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener(`keyboard${phase}Hide`, () => setHeight(0)),
    ];
    return () => {
      for (const listener of listeners) listener?.remove();
    };
  }, []);
  return height;
}
