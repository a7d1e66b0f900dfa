import type { VerifiedCar } from '../../../carinpath/verifiedCar';

/** Amounts that the services omit count as 0. */
export const toCarDetails = (car: VerifiedCar, ConversationId: string) => {
  const price = car.CarPriceSpecification ?? {};
  return {
    ConversationId,
    carId: car.CarId,
    TotalCost: price.TotalCost ?? 0,
    RentalSubTotal: price.RentalSubTotal ?? 0,
    TotalTaxesAndFees: price.TotalTaxesAndFees ?? 0,
    AmountPayableAtBooking: price.AmountPayableAtBooking ?? 0,
    AmountPayableAtRentalDesk: price.AmountPayableAtRentalDesk ?? 0,
    BookingFee: price.BookingFee?.Amount ?? 0,
    rentalDays: car.RentalDays?.Day ?? 0,
    VehicleId: car.CarId,
    SearchId: car.SearchID,
    CanSellInsurance: car.CanSellInsurance ?? false,
    IsInsuranceAdded: false,
    insuranceAmount: 0,
  };
};
