import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppActions, type HomeActivity } from '../../flight/store/homeActivity';
import { saveInLocalStorage } from '../../search/client/widgetStorage';

type HomeState = { homeActivityReducer?: HomeActivity };

/**
 * Whether one row stands for the whole form, and how the form opens. `remembered` names the value on the device that
 * keeps it open from then on.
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
