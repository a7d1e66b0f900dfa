import { lazyRecord } from '../../../common/records/lazyRecord';
import { CarResources } from './CarResources';
import { MyTripsResources } from './FindBookingResources';
import { Header } from './Header';
import { HomeResources } from './HomeResources';
import { ListingResources } from './ListingResources';
import { PaymentResources } from './PaymentResources';
import { SelfServeResources } from './SelfServeResources';
import { ShellResources } from './ShellResources';
import { TravelerResources } from './TravelerResources';
import { AssistanceNames, CountryNames, MealNames, OtherCountryNames, StateNames } from './tableTexts';
import { Widget } from './Widget';
import { WidgetResources } from './WidgetResources';

/**
 * All texts of the app in American English. Each group is loaded when it is first read. Other cultures override single
 * texts.
 */
export const enUs = lazyRecord({
  Header: () => Header,
  Widget: () => Widget,
  WidgetResources: () => WidgetResources,
  ListingResources: () => ListingResources,
  PaymentResources: () => PaymentResources,
  HomeResources: () => HomeResources,
  TravelerResources: () => TravelerResources,
  SelfServeResources: () => SelfServeResources,
  ShellResources: () => ShellResources,
  MyTripsResources: () => MyTripsResources,
  CarResources: () => CarResources,
  AssistanceNames: () => AssistanceNames,
  CountryNames: () => CountryNames,
  MealNames: () => MealNames,
  OtherCountryNames: () => OtherCountryNames,
  StateNames: () => StateNames,
});

/** The texts of the current culture and portal. Reading a text that English does not have is a type error. */
export type ILn = {
  [Group in keyof typeof enUs]: { [Text in keyof (typeof enUs)[Group]]: string };
} & { meta?: { hash?: string } };
