import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppActions, type HomeActivity } from '../../flight/store/homeActivity';
import { saveInLocalStorage } from '../../search/client/widgetStorage';

type HomeState = { homeActivityReducer?: HomeActivity };

/**
 * Returns whether the form is collapsed into one row, and a function that expands it. `remembered` is a storage key
 * under which the device records that the form was expanded.
 */
export function useCollapsing(remembered?: string) {
  const dispatch = useDispatch();
  const IsWidgetCollapsible = useSelector(
    ({ homeActivityReducer }: HomeState) => homeActivityReducer?.IsWidgetCollapsible ?? false,
  );
  const closeCollapsedWidget = useCallback(() => {
    if (remembered) void saveInLocalStorage(remembered, true);
    dispatch({ type: AppActions.IS_WIDGET_COLLAPSIBLE, payload: false });
  }, [dispatch, remembered]);
  return { IsWidgetCollapsible, closeCollapsedWidget };
}
