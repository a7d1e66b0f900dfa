import { useSelector } from 'react-redux';
import type { TripsState } from '../../domain/state/tripsState';

/** Reads the Trips store in a component. Select only one field, or one memoised result, at a time. */
export const useTripsSelector = useSelector.withTypes<TripsState>();
