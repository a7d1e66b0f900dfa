import { CarResources } from './CarResources';
import { Header } from './Header';
import { HomeResources } from './HomeResources';
import { ListingResources } from './ListingResources';
import { MyTripsResources } from './MyTripsResources';
import { PaymentResources } from './PaymentResources';
import { SelfServeResources } from './SelfServeResources';
import { ShellResources } from './ShellResources';
import { TravelerResources } from './TravelerResources';
import { Widget } from './Widget';
import { WidgetResources } from './WidgetResources';

/** Every text of the app in American English. The other cultures override single texts of it. */
export const enUs = {
  Header,
  Widget,
  WidgetResources,
  ListingResources,
  PaymentResources,
  HomeResources,
  TravelerResources,
  SelfServeResources,
  ShellResources,
  MyTripsResources,
  CarResources,
};

/** The texts of the current culture and portal. A text that English lacks is a type error where it is read. */
export type ILn = {
  [Group in keyof typeof enUs]: { [Text in keyof (typeof enUs)[Group]]: string };
} & { meta?: { hash?: string } };
