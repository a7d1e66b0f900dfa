import type {
  InAppRedirection,
  RouteAction,
  ScreenName,
  TripDetailModalTabType,
  TripDetailsModalTabListType,
  ViewType,
} from './vocabulary';

/** Query parameters of an address, not decoded. A parameter without "=" is undefined. */
export type QueryParams = Record<string, string | undefined>;

/** What the target screen does once it is open. */
export type RedirectionPayload = {
  guid?: string;
  url?: string;
  action?: RouteAction;
  tabListType?: TripDetailsModalTabListType;
  tabType?: TripDetailModalTabType;
  metadata?: { source?: string; serviceTypeCode?: string };
  openScreen?: ScreenName;
  queryParams?: Record<string, string | boolean | undefined>;
  fromNotification?: boolean;
  viewType?: ViewType;
  confirmationGuids?: string[];
  renderScreenCallback?: () => void;
};

/** Without a `screen`, nothing opens. */
export type RedirectionParams = { screen?: string; action?: InAppRedirection; payload?: RedirectionPayload };
