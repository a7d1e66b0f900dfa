import { AdditionalServiceType as code } from '../../../domain/vocabulary/additionalServices';
import { setModalItem } from '../../../shell/modals/modalCalls';

const tabs = {
  [code.Blue_Ribbon_Bag]: 'BLUE_RIBBON_BAG',
  [code.Travel_Assist_Classic]: 'TRAVEL_ASSIST_CLASSIC',
  [code.Insurance_Basic]: 'INSURANCE_V2',
  [code.Insurance_Upgrade]: 'INSURANCE_V2',
} as const;

/** Returns a function that opens the sheet for this add-on alone, or undefined if the add-on has no such sheet. */
export function getShowMoreOperation(serviceCode: number | undefined, guid: string) {
  const tab = (tabs as Readonly<Record<number, (typeof tabs)[keyof typeof tabs] | undefined>>)[
    serviceCode ?? -1
  ];
  if (!tab) return undefined;
  return () =>
    setModalItem('TRIP_DETAILS', 'OPEN', {
      guid,
      showTabList: false,
      tripDetailTabListType: tab,
      tripDetailActiveTabType: tab,
    });
}
