import { useEffect, useState } from 'react';
import type { WidgetPlace } from '../../search/form/legs';
import { hotelCarSearch } from '../../search/links/productSearches';
import type { StoredLocation } from '../../search/links/storedSearches';
import { newRoom } from '../fields/rooms';
import { useDaysAhead } from '../fields/useDaysAhead';
import { type RoomsState, useRooms, withRooms } from '../fields/useRooms';
import { blankForm, type FormOperations, useSearchForm } from '../fields/useSearchForm';
import { lastPackage } from './lastPackage';

/** `item` is the place as it was suggested, which the package is searched by. */
export type PackageStay = RoomsState & { item: StoredLocation | null };

const firstForm = (): PackageStay => ({ ...withRooms(blankForm(), newRoom('package')), item: null });

/** The hotel of a package with a car. It opens with the last such package of this device. */
export function usePackageStayForm() {
  const { state, on } = useSearchForm(firstForm);
  const rooms = useRooms(on, 'package');
  useDaysAhead(on, 1);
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
