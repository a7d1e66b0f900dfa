import type { Payment, VerificationStatus } from '../../store/payment/payment';
import type { FlightPrice } from '../../store/payment/priceDetails';
import type {
  BillingInfo,
  CubaDestinationDetail,
  PaxDates,
  PaymentMethodSettings,
  PellmoraData,
  ProfileCard,
  ServiceRecord,
  Traveler,
  UpsellInfo,
} from '../../store/payment/records';
import type { Contract, Criteria, ExperimentVariations } from '../../store/types';

/** Fields that the store keeps under the service's own names. */
export const keptFields = [
  'arrivalAirport',
  'CardNumber',
  'ExpiryDate',
  'CancellationAndDVLStatus',
  'IsLCCContract',
  'soldoutCid',
  'brevassaChildEngine',
  'LastArrivalTime',
  'IsShowCancellationinSP',
  'ZipCodeHiddenForCountry',
  'EnableZipCodeHide',
  'priceBreakDownInfo',
  'DefaultValueOpaqueType',
  'DefaultCountryCode',
  'ShowUserConsentBasedOnEngine',
  'PayCreditPreBookingPhoneNumber',
  'HideBreakup',
  'IsEnableUmnrUnder18Validation',
  'EnableMapBox',
  'ShowCbxForNonExactContract',
  'ShowUnitPriceColumn',
  'ExcludeBillingCityCountry',
  'ExcludeBillingCity',
  'isRedeemSubscribed',
  'RedeemPoints',
  'IRAncillaries',
  'EnabledOptionalServices',
  'IsFareAlertCheckByDefault',
  'RecommendedContractIndex',
  'ClientIp',
  'IsDunvellMembershipValidationRequired',
  'UpsellSelectedContractDetails',
  'FareBasisCodes',
  'AncillarySpecialServiceData',
  'BoundWiseUpsellData',
] as const satisfies readonly (keyof Payment)[];

type PaxData = {
  travelers: Traveler[];
  isTravelerValidated: boolean;
  isTitleRequired: boolean;
  isPassportRequired: boolean;
  isPassportCountryMandatory: boolean;
  isCubaRequired: boolean;
  cubaDestinationDetail: CubaDestinationDetail | null;
  paxDates: PaxDates[];
  savedTravelerList: Traveler[];
};

export type PaymentResponse = Partial<Pick<Payment, (typeof keptFields)[number]>> & {
  VerificationStatus: VerificationStatus;
  flightBookingStatus: string;
  BrandOrder: number;
  Criteria?: Criteria | null;
  ContractDetail?: Contract | null;
  PriceDetails: FlightPrice;
  PaxData: PaxData;
  PaymentMethodSettings: PaymentMethodSettings | null;
  ProfileCardsList?: ProfileCard[] | null;
  AdditionalProducts?: PellmoraData[] | null;
  DynamicUpsellInfo?: UpsellInfo | null;
  OmbrixTestList?: ExperimentVariations | null;
  ExitIntentContract?: Contract | null;
  IsUAAAUpgrade?: boolean;
  IsUpgradedToUpperClass?: boolean;
  ChangePrice?: ServiceRecord | null;
  IsPriceChanged?: boolean;
  Airlines?: string[] | null;
  Engine?: string;
  IsKayakAffiliate?: boolean;
  IsHideFreeCancellation?: boolean;
  SocialNudgePrice?: number;
  IsNearbyAndSameCountry?: boolean;
  FirstTripLastArrivalTime?: string;
  IsDunvellMemberValidated?: boolean;
  IsDunvellMemberSubscribed?: boolean;
  billingInfo?: BillingInfo | null;
  /** Set only for a booking whose card was declined. */
  BookingGuid?: string;
  BookingNumber?: number;
  IsMobileConsent?: boolean;
  lmsPhoneNumber?: string;
  savedEmail?: string;

  // Added by the app: the query of the listing, its key, and the link back to the fare
  search: string;
  searchKey: string;
  deeplink?: string;
};
