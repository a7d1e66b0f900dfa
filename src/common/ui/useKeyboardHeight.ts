import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** How much of the screen the keyboard hides, 0 while it is away. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const listener of listeners) listener?.remove();
    };
  }, []);
  return height;
}
