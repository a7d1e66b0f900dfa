import { isPayable } from '../common/money/isPayable';
import type { CarDeal, CarDealsResponse } from './carRecords';

/** Returns the cars that can be selected. Undefined if the response contains no list of cars. */
export const offeredCars = (answer: Partial<CarDealsResponse> | null | undefined): CarDeal[] | undefined =>
  Array.isArray(answer?.CarAvails)
    ? answer.CarAvails.filter((car) => car?.CarID != null && isPayable(car.CarPriceSpecification?.TotalCost))
    : undefined;
