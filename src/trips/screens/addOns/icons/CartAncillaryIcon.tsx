/*
 * Picks the icons of cart items for two versions of the cart. `CartAncillaryIcon` has its own
 * icons for bags, seats and lounges and passes the rest to `AncillaryIcon`, translating the
 * numeric code to a service name on the way. `FirstCartIcon` draws in the light text colour and
 * searches groups of codes, so several services share one drawing.
 */
import type { ComponentType } from 'react';
import { useKitColors } from '../../../../kit/theme/look';
import { CartItemType, AdditionalServiceType as code } from '../../../domain/vocabulary/additionalServices';
import { AncillaryId } from '../../../domain/vocabulary/ancillaryNames';
import { BagIcon, BoardingPassIcon, LoungeIcon, SeatIcon } from '../../kit/tripIcons';
import { AncillaryIcon } from './AncillaryIcon';
import { addOnPictures } from './addOnPictures';

type CartIconProps = {
  /** The add-on's code. */
  id?: number;
  /** One of `CartItemType`. */
  type?: string;
  tripAddCategory?: string;
  isTripAddBundle?: boolean;
};

const size = { height: 28, width: 28 };

const ofItems: Readonly<Record<string, ComponentType<{ height?: number; width?: number }>>> = {
  [CartItemType.EXTRA_BAGGAGE]: BagIcon,
  [CartItemType.SEAT_SELECTION]: SeatIcon,
  [CartItemType.LOUNGE]: LoungeIcon,
};

/** Icon of an item in the newer cart. */
export function CartAncillaryIcon({ id, type = '', ...extra }: CartIconProps) {
  // An empty or unlisted type finds nothing here and goes on to the add-on icon.
  const Icon = ofItems[type];
  if (Icon) return <Icon height={28} width={25} />;
  return (
    <AncillaryIcon
      {...size}
      {...extra}
      type={AncillaryId[id ?? '']}
      isTripAdd={type === CartItemType.TRIP_ADD_EXTRAS}
    />
  );
}

/**
 * Derived from the keys of `drawings`, so a group in `ofServices` can't be named before it has a
 * drawing.
 */
type Drawing = keyof typeof drawings;

const drawings = {
  protection: addOnPictures.insurance,
  bagServices: addOnPictures.bagProtection,
  flightWatch: addOnPictures.flightWatch,
  cancel: addOnPictures.cancelAnytime,
};

const ofServices: readonly [Drawing, readonly number[]][] = [
  [
    'protection',
    [
      code.Insurance_Basic,
      code.Insurance_Upgrade,
      code.Insurance_Advanced,
      code.Travel_Assist_Basic,
      code.Travel_Assist_Upgrade,
      code.Travel_Assist_Classic,
    ],
  ],
  [
    'bagServices',
    [code.Baggage, code.Baggage_Ancillary, code.Baggage_Assistance, code.Carbon_OffSet, code.Blue_Ribbon_Bag],
  ],
  ['flightWatch', [code.Flight_Ondrevo, code.Flight_Ondrevo_Upgrade]],
  ['cancel', [code.Cancel_Anytime]],
];

/**
 * Icon of an item in the first version of the cart, where related services share an icon. The cart has a dark
 * background.
 */
export function FirstCartIcon({ id, type = '', tripAddCategory }: Omit<CartIconProps, 'isTripAddBundle'>) {
  const look = { ...size, color: useKitColors().Text.Light };
  if (type === CartItemType.EXTRA_BAGGAGE) return <BagIcon {...look} />;
  if (type === CartItemType.LOUNGE) return <LoungeIcon {...look} />;
  if (type === CartItemType.TRIP_ADD_EXTRAS)
    return <AncillaryIcon {...look} isTripAdd tripAddCategory={tripAddCategory} />;
  // `Baggage_Assistance`, for example, is found under `bagServices` and gets the bag protection
  // picture. An item without an id, or with a code in no group, gets the boarding pass. Seats have
  // no branch above, so they are decided here by their code too.
  const drawing = ofServices.find(([, codes]) => id !== undefined && codes.includes(id))?.[0];
  const Picture = drawing ? drawings[drawing] : BoardingPassIcon;
  return <Picture {...look} />;
}
