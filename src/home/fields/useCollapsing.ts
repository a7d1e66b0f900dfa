import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppActions, type HomeActivity } from '../../flight/store/homeActivity';
import { saveInLocalStorage } from '../../search/client/widgetStorage';

type HomeState = { homeActivityReducer?: HomeActivity };

/**
 * Returns whether the form is collapsed into one row, and a function that expands it. Under `storageKey`, the device
 * records that the form was expanded.
 */
export function useCollapsing(storageKey?: string) {
  const dispatch = useDispatch();
  const IsWidgetCollapsible = useSelector(
    ({ homeActivityReducer }: HomeState) => homeActivityReducer?.IsWidgetCollapsible ?? false,
  );
  const closeCollapsedWidget = useCallback(() => {
    if (storageKey) void saveInLocalStorage(storageKey, true);
    dispatch({ type: AppActions.IS_WIDGET_COLLAPSIBLE, payload: false });
  }, [dispatch, storageKey]);
  return { IsWidgetCollapsible, closeCollapsedWidget };
}
