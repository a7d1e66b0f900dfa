import type { Contract } from '../../store/types';

/** Fares of this opaque type tell the days of their flights and no times. */
export const ONLY_DAYS = 3;
/** Fares of this one tell a window of some hours, and never open their details. */
export const ONLY_WINDOWS = 4;

/** A super-saver fare: it hides more of the itinerary than the others of its search. */
export const isOpaque = ({ OpaqueType }: Pick<Contract, 'OpaqueType'>, defaultOpaqueType = -1): boolean =>
  OpaqueType > defaultOpaqueType;
