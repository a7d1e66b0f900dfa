import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { isIOS } from '../platformValues';

export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    // iOS announces the keyboard in advance, so that the content above can move with it.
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
