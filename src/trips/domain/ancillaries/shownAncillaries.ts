import uniqBy from 'lodash/uniqBy';
import type { OptionalService } from '../records/tripAddProducts';
import { AncillaryId } from '../vocabulary/ancillaryNames';
import { FlowType } from '../vocabulary/bookingKinds';
import { type AncillaryContent, getAncillaryData, getAncillaryDataV2 } from './ancillaryContent';

type Services = readonly OptionalService[] | null | undefined;
type Flow = number | null | undefined;

/** A service of a booking, as shown in the lists. The card looks up its content by `id`. */
export type ShownAncillary = Pick<AncillaryContent, 'id' | 'show' | 'showInRecommendedSection'> & {
  cost?: number;
};

export const getUniqueValues = <Item extends object>(
  list?: readonly Item[] | null,
  key: string = 'id',
): Item[] => uniqBy(list ?? [], (item) => String((item as Record<string, unknown>)[key]));

/**
 * Returns the services to show, or only those to recommend. The `id` is the service's own code, which can differ from
 * the `id` of its content: baggage assistance has the content of another baggage service, and could not be found or
 * bought under that code.
 */
export function getModifiedAncillaryList(
  services?: Services,
  flowType: Flow = FlowType.AIR,
  recommendedOnly = false,
): ShownAncillary[] {
  const ancillaries = (services ?? []).map(({ ServiceTypeCode, TotalAmount }): ShownAncillary => {
    const { show, showInRecommendedSection } =
      getAncillaryData(AncillaryId[ServiceTypeCode ?? ''], flowType) ?? {};
    return { id: ServiceTypeCode, show, showInRecommendedSection, cost: TotalAmount };
  });
  return getUniqueValues(
    ancillaries.filter(
      ({ show, showInRecommendedSection }) => show && (!recommendedOnly || showInRecommendedSection),
    ),
  );
}

const findShownAncillary = (serviceCode: number, services: Services, flowType: Flow) =>
  getModifiedAncillaryList(services, flowType).find(({ id }) => id === serviceCode);

/** Returns the booking's own record of a service, or the general content if the booking has none. */
export const getModifiedAncillaryData = (
  serviceCode: number,
  services?: Services,
  flowType: Flow = FlowType.AIR,
): ShownAncillary | AncillaryContent | undefined =>
  findShownAncillary(serviceCode, services, flowType) ?? getAncillaryData(AncillaryId[serviceCode], flowType);

export const getModifiedAncillaryDataV2 = (
  serviceCode: number,
  services?: Services,
  flowType: Flow = FlowType.AIR,
): ShownAncillary | AncillaryContent =>
  findShownAncillary(serviceCode, services, flowType) ??
  getAncillaryDataV2(AncillaryId[serviceCode], flowType);

/** Returns the codes of all services that have a name. */
export const getAncillaryList = (): string[] => Object.keys(AncillaryId);
