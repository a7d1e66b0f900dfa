import { hasShape } from '../common/answerShape';
import type { HttpResult } from '../common/apiRequest';
import { isPayable } from '../common/isPayable';
import type { CarPriceSpecification, CarVerification } from './carRecords';

const AMOUNTS = [
  'RentalSubTotal',
  'TotalCost',
  'TotalTaxesAndFees',
  'AmountPayableAtBooking',
  'AmountPayableAtRentalDesk',
  'TotalInsuranceAmount',
] as const;

/** What an amount comes to a day, to the nearest cent. */
export const getAvgPricePerDay = (amount: number, days?: number): number =>
  Math.round((amount / (days || 1)) * 100) / 100;

const eachDay = (amount: number | undefined, days?: number) =>
  amount && amount > 0 ? getAvgPricePerDay(amount, days) : amount;

/** A car that was verified, as the flight side takes it. The price of a net car names no taxes of its own. */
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

/** Whether all is there that the car's price is made of. Without it the car cannot go with a booking. */
export function isPriced(car?: Partial<VerifiedCar> | null): boolean {
  const price = car?.CarPriceSpecification;
  const told = [price?.BookingFee?.Amount, ...AMOUNTS.map((amount) => price?.[amount])];
  return (
    Boolean(price?.BookingFee && car?.RentalDays) &&
    isPayable(price?.TotalCost) &&
    told.every((amount) => isPayable(amount ?? 0))
  );
}

/** Whether the car can be had. A message says why not, even beside the car's details. */
export const isVerified = (answer: CarVerification | null | undefined): boolean =>
  Boolean(answer?.CarDetails && !answer.Message && isPriced(mappedVerificationRes(answer)));

const FIRST_ERROR_STATUS = 400;

/** Whether the service has answered without a car to be had. After an error, or no answer at all, another try may bring it. */
export const isGone = ({ statusCode, response }: HttpResult<CarVerification>): boolean =>
  hasShape(response, {}) && !isVerified(response) && Number(statusCode) < FIRST_ERROR_STATUS;
