import { useEffect, useRef } from 'react';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import type { EventRecord } from '../../../../platform/globals';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectOptionalServices } from '../../../store/payment/paymentSelectors';
import { manageOptionalService } from '../../extras/chooseExtra';
import { getOptionalService, type ServiceType, showService } from '../../extras/optionalServices';

export const reportDisplayed = (type: ServiceType, placement: string) =>
  logEvent({ ...analyticsEvents.paymentServiceDisplayed, Label: `${type}_${placement}` });

/** Reports once that a component was shown, `afterMs` after it was mounted and even if it is gone by then. */
export function useSeenEvent(event: EventRecord, afterMs: number): void {
  const isSnapshot = useIsSnapshot();
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, when the component mounts
  useEffect(() => {
    if (!isSnapshot) setTimeout(() => logEvent({ ...event }), afterMs);
  }, []);
}

export const useOptionalService = (type: ServiceType) =>
  useAppSelector((state) => getOptionalService(selectOptionalServices(state), type));

type ServiceTile = {
  type: ServiceType;
  /** Page on which the traveller makes the choice, for analytics. */
  placement?: 'review' | 'book';
  /** True if another offer, or a choice made elsewhere, replaces the tile. */
  isReplaced?: boolean;
  /** Attribute that tells the experiments how likely the traveller is to buy the service. */
  propensity?: string;
  /** Also reports an offer that arrives after the page was opened. */
  reportsLateOffer?: boolean;
};

/** Logic shared by all tiles that sell an optional service. */
export function useServiceTile(tile: ServiceTile) {
  const { type, placement = 'review', isReplaced = false, propensity, reportsLateOffer = true } = tile;
  const dispatch = useAppDispatch();
  const service = useOptionalService(type);
  const isSnapshot = useIsSnapshot();
  const isShown = showService(service) && !isReplaced;

  const hasRunBefore = useRef(false);
  const isOffered = Boolean(service);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `isOffered` must run this
  useEffect(() => {
    const isFirst = !hasRunBefore.current;
    hasRunBefore.current = true;
    if (isSnapshot || !isOffered) return;
    if (isFirst && isShown && propensity) addAttribute(propensity, service?.Propensity ?? -1);
    if (isFirst ? isShown : reportsLateOffer) reportDisplayed(type, placement);
  }, [isOffered]);

  const choose = (isChosen: boolean, chosen: ServiceType = type) =>
    void dispatch(manageOptionalService(chosen, isChosen, placement));
  return {
    service: isShown ? service : null,
    choose,
    toggle: () => choose(!service?.Selected),
  };
}

/**
 * True if the full bundle is in the list of services, even without a price. It replaces the services that it includes.
 */
export const useHasFullBundle = (): boolean => Boolean(useOptionalService('FullServiceBundle'));
