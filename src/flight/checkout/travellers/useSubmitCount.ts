import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';

const AFTER_THE_OTHERS_MS = 1;

/**
 * Submits a form whenever `submitCount` changes. Closes an open keyboard first, so that the focused field loses focus
 * and stores what was typed.
 */
export function useSubmitCount(submitCount: number, onSubmit: () => void): void {
  const latest = useRef(onSubmit);
  const isKeyboardOpen = useRef(false);
  useEffect(() => {
    latest.current = onSubmit;
  });
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => {
        isKeyboardOpen.current = true;
      }),
      Keyboard.addListener('keyboardDidHide', () => {
        isKeyboardOpen.current = false;
      }),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  useEffect(() => {
    if (!submitCount) return;
    const submit = () => latest.current();
    if (!isKeyboardOpen.current) {
      // Some keyboards never appear on the screen, but their field has to lose focus too.
      Keyboard.dismiss();
      submit();
      return;
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      hidden.remove();
      timer = setTimeout(submit, AFTER_THE_OTHERS_MS);
    });
    Keyboard.dismiss();
    return () => {
      hidden.remove();
      clearTimeout(timer);
    };
  }, [submitCount]);
}
