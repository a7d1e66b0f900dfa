import { useSelector } from 'react-redux';
import { createEffectStore } from '../../kit/store/createEffectStore';
import type { ReducerMap } from '../../kit/store/createReducerManager';
import { type CarState, rootReducer } from './carReducers';
import { rootEffect } from './effects';

const configureStore = () => createEffectStore<CarState>(rootReducer as unknown as ReducerMap, rootEffect);
export default configureStore;

/** The one store of the car add-on, made when it is first used. Whoever opens the list again finds the same cars. */
export const store = configureStore();

export const useCarSelector = useSelector.withTypes<CarState>();
