import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { HeaderOptions } from '../../shell/header/Header';

export type WebScreenProps<Params> = {
  route: { params?: Params };
  navigation: Pick<NavigationProp<ParamListBase>, 'goBack' | 'setOptions' | 'navigate'>;
};

/** Sets what the header's close button does. The phone's back button leaves the page without calling `close`. */
export function useCloseButton(navigation: WebScreenProps<unknown>['navigation'], close: () => void): void {
  const latest = useRef(close);
  latest.current = close;
  useEffect(() => {
    const options: HeaderOptions = { closeDisabled: false, onClose: () => latest.current() };
    navigation.setOptions(options);
  }, [navigation]);
}
