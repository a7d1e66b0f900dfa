/*
 * Holds the travellers entered at checkout, with flags that tell how the list was filled and
 * checked. The changes replace whole fields and leave the rest as they were, except the contact
 * update, which edits the first traveller inside the list. Old and new state are compared by
 * content, so an update that brings equal values in new objects gives back the old state object.
 * The profile and membership updates also record where the list came from.
 */
import { createReducer, fromRecord, setField, takeFields } from '../reducers';
import { paymentActionTypes as T } from './paymentActionTypes';
import type { CubaDestinationDetail, PaxDates, Traveler } from './records';

export type TravelerData = {
  travelerList: Traveler[] | null;
  isTravelerValidated: boolean;
  isTitleMandatory: boolean;
  isPassportRequired: boolean;
  isPassportCountryMandatory: boolean;
  isCubaDestinationAllowed: boolean;
  /**
   * The profile update sets this to true, and no other change in this reducer touches it.
   */
  isPaxFilledFromProfile: boolean;
  paxDates: PaxDates[];
  savedTravelerList: Traveler[];
  showAccountCreation: boolean;
  cubaDestinationDetail: CubaDestinationDetail | null;
  isPaxFilledFromDunvellMembershipForm: boolean;
};

export const initialState: TravelerData = {
  travelerList: null,
  isTravelerValidated: false,
  isTitleMandatory: false,
  isPassportRequired: false,
  isPassportCountryMandatory: false,
  isCubaDestinationAllowed: false,
  isPaxFilledFromProfile: false,
  paxDates: [],
  savedTravelerList: [],
  showAccountCreation: false,
  cubaDestinationDetail: null,
  isPaxFilledFromDunvellMembershipForm: false,
};

/**
 * Keeps only the type and the order, so a reset list still has one record for each traveller. It
 * reads just its first argument and can be passed straight to `map`.
 */
export const blankTraveler = ({ Type, Order }: Pick<Traveler, 'Type' | 'Order'>): Traveler => ({
  Type,
  Order,
  Title: '',
  FirstName: '',
  MiddleName: '',
  LastName: '',
  BirthDate: '',
  Gender: '',
  Email: '',
  MembershipId: '',
  IsDealAlert: false,
  PassportDetails: null,
  FrequentFlyerDetails: null,
});

type ContactChange = { travelerEmail?: Pick<Traveler, 'Email' | 'IsDealAlert'> };

/** Updates the contact of the booking, who is its first traveller. */
function updateContact(state: TravelerData, { travelerEmail }: ContactChange): TravelerData {
  const [contact, ...others] = state.travelerList ?? [];
  // Without a first traveller or a new contact, the same state object goes back, so nothing
  // re-renders.
  if (!contact || !travelerEmail) return state;
  const { Email, IsDealAlert } = travelerEmail;
  return { ...state, travelerList: [{ ...contact, Email, IsDealAlert }, ...others] };
}

export const travelerReducer = createReducer<TravelerData>(
  initialState,
  {
    [T.UPDATE_TRAVELER_DATA]: takeFields('travelerList', 'isTravelerValidated'),
    [T.UPDATE_TRAVELER_EMAIL_ISDEALALERT]: fromRecord(updateContact),
    [T.UPDATE_CUBA_DETAILS]: setField('cubaDestinationDetail'),
    [T.UPDATE_PROFILE_TRAVELER_DATA]: fromRecord(
      (state, payload: Pick<TravelerData, 'travelerList' | 'savedTravelerList'>) => ({
        ...state,
        travelerList: payload.travelerList,
        savedTravelerList: payload.savedTravelerList,
        isPaxFilledFromProfile: true,
      }),
    ),
    [T.SHOW_ACCOUNT_CREATION]: setField('showAccountCreation'),
    [T.UPDATE_DUNVELLMEMBERSHIP_TRAVELER_DATA]: fromRecord(
      (state, payload: { travelerList: Traveler[] | null; status: boolean }) => ({
        ...state,
        travelerList: payload.travelerList,
        isPaxFilledFromDunvellMembershipForm: payload.status,
      }),
    ),
  },
  { comparesContent: true },
);
