import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import type { AncillaryPoint } from '../../../domain/ancillaries/ancillaryPoints';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';

export type AddOnDetails = { id?: number; name?: string; title?: string; points?: AncillaryPoint[] };

export type AncillaryCardProps = {
  /** An add-on, identified by its code, or a bundle, identified by its name. */
  ancillary?: { id?: number; cost?: number; name?: string };
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  purchased?: boolean;
  fullWidth?: boolean;
  showAddButton?: boolean;
  showDisclaimer?: boolean;
  /** Adds the item to the cart, or removes it. */
  onAddNow?: (item: { id?: number }) => void;
  /** Whether the card has a border. */
  cardEffect?: boolean;
  /** The item cannot be bought at the moment. */
  disabled?: boolean;
  /** Text of the button if the item cannot be bought. */
  addButtonText?: string;
  isBundle?: boolean;
  collapseEnabled?: boolean;
  /** Whether the card of a bought item is expanded at first. */
  initialUnCollapsed?: boolean;
  /** How dark the card gets while it is pressed. */
  opacity?: number;
  onShowAddonsDetailsModal?: (details: AddOnDetails) => void;
  /** Marks a bought item with a tick instead of its icon, and collapses the card. */
  showPurchasedTick?: boolean;
  testID?: string;
};

/** Where the newer card is shown. At most one of these flags is set. */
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
    /** Any value selects the small icon. The value itself is ignored. */
    iconSize?: number;
    onLayout?: (event: LayoutChangeEvent) => void;
    showMoreDisabled?: boolean;
    removeTopPaddingOfCard?: boolean;
    /** Marks an item that the booking already has with a tick on its icon. */
    showGreenTickWithIcon?: boolean;
  };
