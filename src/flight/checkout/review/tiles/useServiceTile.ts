import { useEffect, useRef } from 'react';
import { useIsStill } from '../../../../common/ui/stillPage';
import type { EventRecord } from '../../../../platform/globals';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectOptionalServices } from '../../../store/payment/paymentSelectors';
import { manageOptionalService } from '../../extras/chooseExtra';
import { getOptionalService, type ServiceType, showService } from '../../extras/optionalServices';

export const reportDisplayed = (type: ServiceType, placement: string) =>
  logEvent({ ...analyticsEvents.paymentServiceDisplayed, Label: `${type}_${placement}` });

/** Reports once that something stands on the page, a moment after it came and even if it has gone by then. */
export function useSeenEvent(event: EventRecord, afterMs: number): void {
  const isStill = useIsStill();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time it comes
  useEffect(() => {
    if (!isStill) setTimeout(() => logEvent({ ...event }), afterMs);
  }, []);
}

export const useOptionalService = (type: ServiceType) =>
  useAppSelector((state) => getOptionalService(selectOptionalServices(state), type));

type ServiceTile = {
  type: ServiceType;
  /** Where the traveller chooses, for the reports. */
  placement?: 'review' | 'book';
  /** Another offer, or a choice made elsewhere, takes the tile's place. */
  isReplaced?: boolean;
  /** Hands the experiments how likely the service is bought. */
  propensity?: string;
  /** An offer that comes after the page is reported as well. */
  reportsLateOffer?: boolean;
};

/** What every tile of an optional service does: it finds its offer, tells whether to show it, and takes the choice. */
export function useServiceTile(tile: ServiceTile) {
  const { type, placement = 'review', isReplaced = false, propensity, reportsLateOffer = true } = tile;
  const dispatch = useAppDispatch();
  const service = useOptionalService(type);
  const isStill = useIsStill();
  const isShown = showService(service) && !isReplaced;

  const isLate = useRef(false);
  const isOffered = Boolean(service);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the arrival of the offer is news
  useEffect(() => {
    const isFirst = !isLate.current;
    isLate.current = true;
    if (isStill || !isOffered) return;
    if (isFirst && isShown && propensity) addAttribute(propensity, service?.Propensity ?? -1);
    if (isFirst ? isShown : reportsLateOffer) reportDisplayed(type, placement);
  }, [isOffered]);

  const choose = (isChosen: boolean, chosen: ServiceType = type) =>
    void dispatch(manageOptionalService(chosen, isChosen, placement));
  return {
    /** Only while the tile is to be drawn. */
    service: isShown ? service : null,
    choose,
    toggle: () => choose(!service?.Selected),
  };
}

/** The mere presence of the full bundle hides the services that it holds, whatever it costs. */
export const useHasFullBundle = (): boolean => Boolean(useOptionalService('FullServiceBundle'));
