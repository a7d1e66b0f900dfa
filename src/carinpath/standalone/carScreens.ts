import type { ComponentProps, ComponentType } from 'react';
import type { Header } from '../../kit/controls/Header';
import { CarInPathListingScreen } from './CarInPathListingScreen';

export const Id = { CAR_IN_PATH_LIST: 'Car In Path' } as const;
export const ScreenMap = { CAR_IN_PATH_LIST: 'Car In Path' } as const;

type HeaderOptions = Omit<ComponentProps<typeof Header>, 'navigation' | 'stackSize'>;
export type CarScreenOptions = HeaderOptions & { showHeader?: boolean };
type CarScreen = { id: string; name: string; component: ComponentType; options: CarScreenOptions };

export const screens: readonly CarScreen[] = [
  {
    id: Id.CAR_IN_PATH_LIST,
    name: ScreenMap.CAR_IN_PATH_LIST,
    component: CarInPathListingScreen,
    options: { showBack: true, title: 'Car In Path' },
  },
];
