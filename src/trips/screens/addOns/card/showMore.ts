import { AdditionalServiceType as code } from '../../../domain/vocabulary/additionalServices';
import { setModalItem } from '../../../shell/modals/modalCalls';

const tabs = {
  [code.Blue_Ribbon_Bag]: 'BLUE_RIBBON_BAG',
  [code.Travel_Assist_Classic]: 'TRAVEL_ASSIST_CLASSIC',
  [code.Insurance_Basic]: 'INSURANCE_V2',
  [code.Insurance_Upgrade]: 'INSURANCE_V2',
} as const;

/** Opens the sheet that shows the add-on alone; nothing for an add-on without one. */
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
