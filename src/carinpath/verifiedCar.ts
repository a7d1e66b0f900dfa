import { hasShape } from '../common/http/answerShape';
import type { HttpResult } from '../common/http/apiRequest';
import { isPayable } from '../common/money/isPayable';
import type { CarPriceSpecification, CarVerification } from './carRecords';

const AMOUNTS = [
  'RentalSubTotal',
  'TotalCost',
  'TotalTaxesAndFees',
  'AmountPayableAtBooking',
  'AmountPayableAtRentalDesk',
  'TotalInsuranceAmount',
] as const;

export const getAvgPricePerDay = (amount: number, days?: number): number =>
  Math.round((amount / (days || 1)) * 100) / 100;

const eachDay = (amount: number | undefined, days?: number) =>
  amount && amount > 0 ? getAvgPricePerDay(amount, days) : amount;

/** Converts a verified car to the format of the flight app. The price of a net car contains no separate taxes. */
export function mappedVerificationRes(
  answer: CarVerification | null | undefined,
  IsAvgPerDayPrice?: boolean,
) {
  const { CarDetails, ConversationID, IsVerificationCompleted, ResponseStatus, SearchID } = answer ?? {};
  const { CarSpecification, CarBillingDetail } = CarDetails ?? {};
  const { RentalDays, CancellationPolicy, IsNetCar } = CarSpecification ?? {};
  const sent = CarBillingDetail?.PriceDetail?.CarPriceSpecification;
  const price: CarPriceSpecification | undefined = sent && {
    ...sent,
    ...(IsNetCar ? { RentalSubTotal: sent.SupplierTotal, TotalTaxesAndFees: 0 } : undefined),
  };
  if (price && IsAvgPerDayPrice) {
    for (const amount of AMOUNTS) price[amount] = eachDay(price[amount], RentalDays?.Day);
    price.BookingFee = { Amount: eachDay(price.BookingFee?.Amount, RentalDays?.Day) };
  }
  return {
    CarPriceSpecification: price,
    RentalDays,
    IsAvgPerDayPrice,
    ConversationID,
    IsVerificationCompleted,
    ResponseStatus,
    SearchID,
    CanSellInsurance: CarDetails?.CanSellInsurance,
    SpecialEquipment: CarDetails?.SpecialEquipment,
    CancellationPolicy,
    CarId: CarDetails?.CarId,
  };
}
export type VerifiedCar = ReturnType<typeof mappedVerificationRes>;

/**
 * True if the response contains the total price, the booking fee and the rental period, and no invalid amount.
 * Otherwise the car cannot be booked.
 */
export function isPriced(car?: Partial<VerifiedCar> | null): boolean {
  const price = car?.CarPriceSpecification;
  const parts = [price?.BookingFee?.Amount, ...AMOUNTS.map((amount) => price?.[amount])];
  return (
    Boolean(price?.BookingFee && car?.RentalDays) &&
    isPayable(price?.TotalCost) &&
    parts.every((amount) => isPayable(amount ?? 0))
  );
}

/** True if the car is available. A message says why it is not, even if the response contains the car's details. */
export const isVerified = (answer: CarVerification | null | undefined): boolean =>
  Boolean(answer?.CarDetails && !answer.Message && isPriced(mappedVerificationRes(answer)));

const FIRST_ERROR_STATUS = 400;

/**
 * True if the service has responded that the car is not available. After an error or without a response, another
 * attempt may succeed.
 */
export const isGone = ({ statusCode, response }: HttpResult<CarVerification>): boolean =>
  hasShape(response, {}) && !isVerified(response) && Number(statusCode) < FIRST_ERROR_STATUS;
