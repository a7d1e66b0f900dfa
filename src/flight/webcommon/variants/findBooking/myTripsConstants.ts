/*
 * Derives the find-my-booking constants from the shared factory, with a different meal list,
 * without options2to11 and without the UZ billing country.
 */
import omit from 'lodash/omit';
import { BILLING_COUNTRY } from '../../../../common/tables/countries';
import { mealOptions } from '../../../../common/tables/meals';
import { createConstants } from '../../createConstants';

/**
 * The cast keeps the full table's type, so reading the removed key compiles but gives undefined.
 */
export const myTripsConstants = createConstants({
  mealOptions: mealOptions('classic'),
  omit: ['options2to11'],
  extra: { BILLING_COUNTRY: omit(BILLING_COUNTRY, 'UZ') as typeof BILLING_COUNTRY },
});
