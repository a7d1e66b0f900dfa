import type { BoardingPassStateType } from '../../domain/vocabulary/tripOptions';
import type { BoardingPassPageType } from '../../services/boardingPass/checkInTables';
import { Id } from '../../shell/elementIds';
import type { PaxPassportForm } from './passport/passportRecords';

export type BoardingPassPage = {
  id: string;
  type: BoardingPassPageType;
  /** Passenger whose passport the page asks for. */
  paxOrder?: number;
  title?: string;
};

const NO_PASSENGER = -1;

export const isCheckInBought = (state: BoardingPassStateType): boolean =>
  state === 'PURCHASED' || state === 'AVAILABLE';

export const passportPageId = (paxOrder: string | number): string =>
  `${Id.BOARDING_PASS_PASSPORT_FORM_PAGE}-${paxOrder}`;

/**
 * Returns the pages of the tab: offer, one page per required passport, payment. Only the passes once check-in is
 * bought.
 */
export function getPassPages(
  state: BoardingPassStateType,
  forms: readonly PaxPassportForm[],
  isNewer: boolean,
): BoardingPassPage[] {
  const texts = globalThis.iLn.SelfServeResources;
  const title = texts.BoardingPass;
  const listing: BoardingPassPage = { id: Id.BOARDING_PASS_LISTING_PAGE, type: 'LISTING', title };
  if (isCheckInBought(state))
    return isNewer ? [listing] : [listing, { id: Id.BOARDING_PASS_DETAILS_PAGE, type: 'DETAILS', title }];
  return [
    { id: Id.BOARDING_PASS_FRONT_PAGE, type: 'FRONT', paxOrder: NO_PASSENGER },
    ...forms
      .filter(({ fields }) => fields.length > 0)
      .map(
        ({ paxOrder }): BoardingPassPage => ({
          id: passportPageId(paxOrder),
          type: 'PASSPORT_FORM',
          paxOrder,
          title: texts.PassportFormLegend,
        }),
      ),
    { id: Id.BOARDING_PASS_PAYMENT_CONFIRMATION_PAGE, type: 'PURCHASE', paxOrder: NO_PASSENGER },
  ];
}
