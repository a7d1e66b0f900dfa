/**
 * The seat services' names for generic seat choices. A seat selection spells them differently, such as "Sit Together".
 */
export const GENERIC_SEAT_TYPE: Readonly<Record<number, string>> = {
  0: 'None',
  1: 'SeatTogether',
  2: 'AnySeat',
  3: 'WindowSeat',
  4: 'AisleSeat',
};

export const SEAT_TYPE = {
  NoSeat: 1,
  Lavatory: 2,
  Galley: 3,
  ExitRowSeat: 19,
  AisleSeat: 18,
  PaidSeat: 8,
  WindowSeat: 13,
  ExitDoorSeat: 14,
  WindowAndAisleTogether: 90,
} as const;

export const ROW_TYPE = { None: 0, NotExist: 1, ExitRow: 7, ExitLeft: 32, ExitRight: 33 } as const;
