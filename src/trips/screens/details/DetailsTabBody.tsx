import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import type { TripDetailModalTabType } from '../../../kit/redirection/vocabulary';
import { checkIfConfirmationFailed } from '../../domain/booking/statusFlags';
import type { CartItem } from '../../domain/cart/cartItems';
import { ErrorBoundaryWrapper } from '../../shell/app/ErrorBoundaryWrapper';
import { useTripsSelector } from '../../shell/store/hooks';
import { DefaultTabView } from './DefaultTabView';
import type { TabProps } from './detailsRecords';
import { tabViews } from './tabViews';

type DetailsTabBodyProps = Omit<TabProps, 'onAddNow' | 'testID'> & {
  type: TripDetailModalTabType;
  isLoading: boolean;
  onAddNow?: (item: CartItem, source?: string) => void;
};

export function DetailsTabBody({ type, isLoading, onAddNow, ...tabProps }: DetailsTabBodyProps) {
  const tab = tabViews[type];
  const hasBookingFailed = useTripsSelector(checkIfConfirmationFailed);
  const hasTabFailed = useTripsSelector((state) => Boolean(tab?.hasFailed?.(state)));
  if (isLoading) return <Loader />;
  if (hasBookingFailed || hasTabFailed)
    return (
      <FallbackCard
        description={
          hasBookingFailed ? globalThis.iLn.SelfServeResources.FallbackForConfirmationFailure : undefined
        }
        loader={tabProps.confirmationLoader}
        onPress={() => tabProps.onReloadConfirmation?.(tabProps.guid)}
      />
    );
  if (!tab) return <DefaultTabView />;
  const View = tab.view();
  const source = tab.fixedSource ?? tabProps.tripDetailsModalPayload?.source ?? tab.source;
  return (
    <ErrorBoundaryWrapper
      key={type}
      isPagePart
      shown={tabProps.confirmationTrip}
      onReload={() => tabProps.onReloadConfirmation?.(tabProps.guid)}
    >
      <View {...tabProps} testID={tab.testID} onAddNow={(item) => onAddNow?.(item, source)} />
    </ErrorBoundaryWrapper>
  );
}
