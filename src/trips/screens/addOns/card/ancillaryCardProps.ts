import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import type { AncillaryPoint } from '../../../domain/ancillaries/ancillaryPoints';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';

/** What the sheet with the details of a bought add-on shows. */
export type AddOnDetails = { id?: number; name?: string; title?: string; points?: AncillaryPoint[] };

export type AncillaryCardProps = {
  /** An add-on by its code, or a bundle by its name. */
  ancillary?: { id?: number; cost?: number; name?: string };
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  purchased?: boolean;
  fullWidth?: boolean;
  showAddButton?: boolean;
  showDisclaimer?: boolean;
  /** Puts it into the cart, or takes it out. */
  onAddNow?: (item: { id?: number }) => void;
  /** The frame of the card. */
  cardEffect?: boolean;
  /** It cannot be bought now. */
  disabled?: boolean;
  /** On the button, for one that cannot be bought at all. */
  addButtonText?: string;
  isBundle?: boolean;
  /** Folds at a press. */
  collapseEnabled?: boolean;
  /** A bought one starts open. */
  initialUnCollapsed?: boolean;
  /** How dark the card gets while it is pressed. */
  opacity?: number;
  onShowAddonsDetailsModal?: (details: AddOnDetails) => void;
  /** It has just been bought here. */
  showPurchasedTick?: boolean;
  testID?: string;
};

/** Where the newer card stands. At most one of these is set. */
export type CardPlace = {
  fromAncillaryList?: boolean;
  fromServiceCardList?: boolean;
  fromShowMoreModal?: boolean;
  fromInsuranceIcon?: boolean;
};

export type NewerAncillaryCardProps = Omit<AncillaryCardProps, 'testID'> &
  CardPlace & {
    maxHeight?: number;
    columnStyle?: StyleProp<ViewStyle>;
    /** Any size makes the icon the small one. */
    iconSize?: number;
    onLayout?: (event: LayoutChangeEvent) => void;
    showMoreDisabled?: boolean;
    removeTopPaddingOfCard?: boolean;
    /** It was bought before. */
    showGreenTickWithIcon?: boolean;
  };
