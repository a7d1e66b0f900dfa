import { isPayable } from '../common/isPayable';
import type { CarDeal, CarDealsResponse } from './carRecords';

/** The cars of an answer that can be chosen, which takes an id and a price. Nothing when it holds no list of cars. */
export const offeredCars = (answer: Partial<CarDealsResponse> | null | undefined): CarDeal[] | undefined =>
  Array.isArray(answer?.CarAvails)
    ? answer.CarAvails.filter((car) => car?.CarID != null && isPayable(car.CarPriceSpecification?.TotalCost))
    : undefined;
