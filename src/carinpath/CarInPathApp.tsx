import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Provider } from 'react-redux';
import { KitLookProvider } from '../kit/theme/look';
import { useCarLook } from './carLook';
import { CarInPathList } from './list/CarInPathList';
import type { CarListHandle, CarListProps } from './list/useCarList';
import { prefetch } from './pictures';
import { StandaloneApp } from './standalone/StandaloneApp';
import { store } from './store/carStore';

export { store };

/**
 * The car add-on. Inside the flight app it shows the cars for the selected flight. Elsewhere it runs as an app of its
 * own, with a sample search. All instances share one store.
 */
export default function CarInPathApp({ ref, ...props }: CarListProps & { ref?: Ref<CarListHandle> }) {
  const list = useRef<CarListHandle>(null);
  const look = useCarLook();
  useEffect(prefetch, []);
  useImperativeHandle(ref, () => ({
    removeCarHandler: () => list.current?.removeCarHandler(),
    verifyCarHandler: (carId) => list.current?.verifyCarHandler(carId),
    getVerifiedCarStatus: () => list.current?.getVerifiedCarStatus(),
    carListLoaded: () => list.current?.carListLoaded() ?? false,
  }));
  return (
    <KitLookProvider value={look}>
      {globalThis.isAirApp ? (
        <Provider store={store}>
          <CarInPathList {...props} ref={list} />
        </Provider>
      ) : (
        <StandaloneApp />
      )}
    </KitLookProvider>
  );
}
