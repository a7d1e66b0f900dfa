import { useSelector } from 'react-redux';
import { createEffectStore } from '../../kit/store/createEffectStore';
import type { ReducerMap } from '../../kit/store/createReducerManager';
import { type CarState, rootReducer } from './carReducers';
import { rootEffect } from './effects';

const configureStore = () => createEffectStore<CarState>(rootReducer as unknown as ReducerMap, rootEffect);
export default configureStore;

/** The only store of the car add-on, created on first use. Reopening the list shows the same cars. */
export const store = configureStore();

export const useCarSelector = useSelector.withTypes<CarState>();
