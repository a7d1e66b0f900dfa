import { named } from '../../../common/records/named';
import type { SeatMapSegment } from '../../domain/records/seatMapResponse';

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

/** Codes in the `RowCharacteristics` of a row. Each code is the position in `rowKinds`. */
export const AirlineSeatRowType = Object.fromEntries(rowKinds.map((kind, code) => [kind, code])) as {
  readonly [Kind in (typeof rowKinds)[number]]: number;
};

export const ColumnType = { NONE: 0, WINDOW: 1, AISLE: 2, MIDDLE: 3 } as const;

export const SeatType = { NA: 0, NONE: 1, WINDOW: 2, AISLE: 3, MIDDLE: 4 } as const;

/** Codes for better seats, such as those with more room. */
export const SeatCode = { NONE: 0, PREFERRED_SEAT: 1, PREFERRED_SEAT_2: 2, MAIN_CABIN_EXTRA: 3 } as const;

const texts = globalThis.iLn.SelfServeResources;

/** Names of the kinds of paid seats, in the language that was active when this file was first used. */
export const PaidSeatType: Readonly<Record<string, string>> = {
  NONE: '',
  PAIDSEAT: texts.PaxSeatTypePaidSeat,
  PREFFEREDSEAT: texts.PaxSeatTypePreferredSeat,
  MAINCABINEXTRAPAIDSEAT: texts.PaxSeatTypeMainCabinExtra,
  TANGOADVANCEDSEAT: texts.PaxSeatTypeTangoAdvanced,
  ALLFLATBEDSEAT: texts.PaxSeatTypeAllFlatBed,
};

/** Keys under which the response explains the drawings of the seats. */
export type SeatMapLegendTexts = Partial<Record<'AS' | 'SS' | 'PS' | 'US' | 'MCE' | 'PAS', string>>;
const noLegends: SeatMapLegendTexts = {};
export const legendsOf = ({ SeatMapVerbiage }: SeatMapSegment): SeatMapLegendTexts =>
  SeatMapVerbiage?.Legends ?? noLegends;

/** Drawings that the legend explains, in display order. */
export const SeatLegends = [
  { id: 'MCE', seat: { SeatCode: SeatCode.MAIN_CABIN_EXTRA } },
  { id: 'PS', seat: { SeatCode: SeatCode.PREFERRED_SEAT } },
  { id: 'AS', seat: { SeatCode: SeatCode.NONE } },
  { id: 'SS', seat: { SeatCode: SeatCode.NONE }, isSelectedSeat: true },
  { id: 'PAS', seat: { SeatCode: SeatCode.NONE }, isPurchased: true },
] as const;

/** In ms. Not used in this app, where the tooltip of a seat stays until it is closed. */
export const DEFAULT_TOOLTIP_TIMER = 3000;

export const SeatSelectionAlertType = named('SELECT_SEATS', 'CLEAR_SEATS');
