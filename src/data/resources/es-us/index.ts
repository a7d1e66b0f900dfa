import type { TextOverrides } from '../texts';
import { CarResources } from './CarResources';
import { MyTripsResources } from './FindBookingResources';
import { HomeResources } from './HomeResources';
import { ListingResources } from './ListingResources';
import { PaymentResources } from './PaymentResources';
import { SelfServeResources } from './SelfServeResources';
import { ShellResources } from './ShellResources';
import { TravelerResources } from './TravelerResources';
import { AssistanceNames, CountryNames, MealNames, OtherCountryNames, StateNames } from './tableTexts';
import { Widget } from './Widget';
import { WidgetResources } from './WidgetResources';

export const esUs: TextOverrides = {
  SelfServeResources,
  Widget,
  WidgetResources,
  HomeResources,
  ListingResources,
  MyTripsResources,
  PaymentResources,
  TravelerResources,
  ShellResources,
  CarResources,
  AssistanceNames,
  CountryNames,
  MealNames,
  OtherCountryNames,
  StateNames,
};
