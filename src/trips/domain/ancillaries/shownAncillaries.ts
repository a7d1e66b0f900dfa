import uniqBy from 'lodash/uniqBy';
import type { OptionalService } from '../records/tripAddProducts';
import { AncillaryId } from '../vocabulary/ancillaryNames';
import { FlowType } from '../vocabulary/bookingKinds';
import { type AncillaryContent, getAncillaryData, getAncillaryDataV2 } from './ancillaryContent';

type Services = readonly OptionalService[] | null | undefined;
type Flow = number | null | undefined;

/** A service of a booking as the lists show it. The card finds what to say by the id. */
export type ShownAncillary = Pick<AncillaryContent, 'id' | 'show' | 'showInRecommendedSection'> & {
  cost?: number;
};

/** The first record for each value of the key. */
export const getUniqueValues = <Item extends object>(
  list?: readonly Item[] | null,
  key: string = 'id',
): Item[] => uniqBy(list ?? [], (item) => String((item as Record<string, unknown>)[key]));

/**
 * The services to show, or only those to recommend. Each goes by its own code: baggage assistance says the same as bags,
 * but would not be found under their code when its card is drawn or bought.
 */
export function getModifiedAncillaryList(
  services?: Services,
  flowType: Flow = FlowType.AIR,
  recommendedOnly = false,
): ShownAncillary[] {
  const shown = (services ?? []).map(({ ServiceTypeCode, TotalAmount }): ShownAncillary => {
    const { show, showInRecommendedSection } =
      getAncillaryData(AncillaryId[ServiceTypeCode ?? ''], flowType) ?? {};
    return { id: ServiceTypeCode, show, showInRecommendedSection, cost: TotalAmount };
  });
  return getUniqueValues(
    shown.filter(
      ({ show, showInRecommendedSection }) => show && (!recommendedOnly || showInRecommendedSection),
    ),
  );
}

const shownWithCode = (serviceCode: number, services: Services, flowType: Flow) =>
  getModifiedAncillaryList(services, flowType).find(({ id }) => id === serviceCode);

/** The booking's own record of a service, or what there is to say of it in general. */
export const getModifiedAncillaryData = (
  serviceCode: number,
  services?: Services,
  flowType: Flow = FlowType.AIR,
): ShownAncillary | AncillaryContent | undefined =>
  shownWithCode(serviceCode, services, flowType) ?? getAncillaryData(AncillaryId[serviceCode], flowType);

export const getModifiedAncillaryDataV2 = (
  serviceCode: number,
  services?: Services,
  flowType: Flow = FlowType.AIR,
): ShownAncillary | AncillaryContent =>
  shownWithCode(serviceCode, services, flowType) ?? getAncillaryDataV2(AncillaryId[serviceCode], flowType);

/** The codes of all services that have a name. */
export const getAncillaryList = (): string[] => Object.keys(AncillaryId);
