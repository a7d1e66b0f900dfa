import { named } from '../../../common/named';
import type { SeatMapSegment } from '../../domain/records/seatMapResponse';

// The codes of the seat map of a booked flight.

const rowKinds = [
  'None',
  'NotExist',
  'NoSmokingRow',
  'SmokingRow',
  'FirstRowOnWing',
  'OnWingRow',
  'LastRowOnWing',
  'ExitRow',
  'UpperDeck',
  'RowWithCabinFacilities',
  'RowDesignatedForRbdA',
  'RowDesignatedForRbdB',
  'RowDesignatedForRbdC',
  'RowDesignatedForRbdD',
  'RowDesignatedForRbdF',
  'RowDesignatedForRbdH',
  'RowDesignatedForRbdJ',
  'RowDesignatedForRbdK',
  'RowDesignatedForRbdL',
  'RowDesignatedForRbdM',
  'RowDesignatedForRbdP',
  'RowDesignatedForRbdQ',
  'RowDesignatedForRbdS',
  'RowDesignatedForRbdT',
  'RowDesignatedForRbdV',
  'RowDesignatedForRbdW',
  'RowDesignatedForRbdY',
  'ExtraLegRoom',
  'BufferRow',
  'RowWithCabinFacilitiesInAnUndesignatedColumn',
  'SeatRestrictionsApply',
  'ExitRowWithCabinFacilitiesInADesignatedColumn',
  'ExitLeft',
  'ExitRight',
  'IndifferentRow',
  'OverwingRow',
  'LowerdeckRow',
  'MaindeckRow',
  'RowWithMovieScreen',
  'NotOverwingRow',
  'ExitRowWithCabinFacilitiesInAnUndesignatedColumn',
  'RowDoesNotExist',
  'PreferredRowPreferentialRow',
  'RowWithCabinFacilitiesInADesignatedColumn',
] as const;

/** What a row's `RowCharacteristics` can hold. Each kind's code is its place in the list. */
export const AirlineSeatRowType = Object.fromEntries(rowKinds.map((kind, code) => [kind, code])) as {
  readonly [Kind in (typeof rowKinds)[number]]: number;
};

export const ColumnType = { NONE: 0, WINDOW: 1, AISLE: 2, MIDDLE: 3 } as const;

export const SeatType = { NA: 0, NONE: 1, WINDOW: 2, AISLE: 3, MIDDLE: 4 } as const;

/** What the airline offers with a seat. */
export const SeatCode = { NONE: 0, PREFERRED_SEAT: 1, PREFERRED_SEAT_2: 2, MAIN_CABIN_EXTRA: 3 } as const;

const texts = globalThis.iLn.SelfServeResources;

/** What the kinds of paid seats are called, in the language in which the first seat map was opened. */
export const PaidSeatType: Readonly<Record<string, string>> = {
  NONE: '',
  PAIDSEAT: texts.PaxSeatTypePaidSeat,
  PREFFEREDSEAT: texts.PaxSeatTypePreferredSeat,
  MAINCABINEXTRAPAIDSEAT: texts.PaxSeatTypeMainCabinExtra,
  TANGOADVANCEDSEAT: texts.PaxSeatTypeTangoAdvanced,
  ALLFLATBEDSEAT: texts.PaxSeatTypeAllFlatBed,
};

/** The keys under which the answer explains the drawings. */
export type SeatMapLegendTexts = Partial<Record<'AS' | 'SS' | 'PS' | 'US' | 'MCE' | 'PAS', string>>;
const noLegends: SeatMapLegendTexts = {};
export const legendsOf = ({ SeatMapVerbiage }: SeatMapSegment): SeatMapLegendTexts =>
  SeatMapVerbiage?.Legends ?? noLegends;

/** The drawings that are explained, in order. */
export const SeatLegends = [
  { id: 'MCE', seat: { SeatCode: SeatCode.MAIN_CABIN_EXTRA } },
  { id: 'PS', seat: { SeatCode: SeatCode.PREFERRED_SEAT } },
  { id: 'AS', seat: { SeatCode: SeatCode.NONE } },
  { id: 'SS', seat: { SeatCode: SeatCode.NONE }, isSelectedSeat: true },
  { id: 'PAS', seat: { SeatCode: SeatCode.NONE }, isPurchased: true },
] as const;

/** For other sides: here the word on a seat stays until it is closed. */
export const DEFAULT_TOOLTIP_TIMER = 3000;

export const SeatSelectionAlertType = named('SELECT_SEATS', 'CLEAR_SEATS');
