import { useEffect, useState } from 'react';
import type { WidgetPlace } from '../../search/form/legs';
import { hotelCarSearch } from '../../search/links/productSearches';
import type { StoredLocation } from '../../search/links/storedSearches';
import { newRoom } from '../fields/rooms';
import { type RoomsState, useRooms, withRooms } from '../fields/useRooms';
import { blankForm, type FormOperations, useSearchForm } from '../fields/useSearchForm';
import { useUpdatePastDates } from '../fields/useUpdatePastDates';
import { lastPackage } from './lastPackage';

/** `item` is the chosen place suggestion, which the search of the package needs. */
export type PackageStay = RoomsState & { item: StoredLocation | null };

const initialForm = (): PackageStay => ({ ...withRooms(blankForm(), newRoom('package')), item: null });

/**
 * State and operations of the hotel section of a package with a car. Starts with the last such package searched on this
 * device.
 */
export function usePackageStayForm() {
  const { state, on } = useSearchForm(initialForm);
  const rooms = useRooms(on, 'package');
  useUpdatePastDates(on, 1);
  const [places] = useState(() => {
    const updateSegments: FormOperations['updateSegments'] = (index, kind, value) => {
      on.updateSegments(index, kind, value);
      if (kind === 'FROM') on.update({ item: value as WidgetPlace });
    };
    return { updateSegments };
  });
  useEffect(() => {
    void lastPackage(hotelCarSearch.key, ['HC']).then((last) => {
      if (last) on.fillIn({ ...last.form, item: last.item });
    });
  }, [on]);
  return { state, on: { ...on, ...rooms, ...places } };
}
