import type {
  InAppRedirection,
  RouteAction,
  ScreenName,
  TripDetailModalTabType,
  TripDetailsModalTabListType,
  ViewType,
} from './vocabulary';

/** The values of an address's query, as they stand there. A piece without "=" has none. */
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

/** Where to go in the app. A record without a screen leads nowhere. */
export type RedirectionParams = { screen?: string; action?: InAppRedirection; payload?: RedirectionPayload };
