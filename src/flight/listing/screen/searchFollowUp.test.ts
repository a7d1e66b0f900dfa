/*
 * Checks which follow-ups propUpdate returns for pairs of old and new addresses.
 */
import { propUpdate } from './searchFollowUp';

const at = (search: string, hash = '') => ({ pathname: '/air/listing', search, hash });
/**
 * A search spelled out without a sid. Replacing JFK by BOS makes it a different search, while
 * moving here from sid 7 asks for nothing.
 */
const written = '?d1=JFK&r1=LAX&dt1=03/05/2099&ad=1&cl=ECONOMY&triptype=ONEWAYTRIP';

test.each([
  ['another number', at('?sid=7'), at('?sid=8'), ['newSearch']],
  ['the same search with an entry more', at('?sid=7'), at('?sid=7', '#|filter'), []],
  ['a running search that is written out', at('?sid=7', '#eachway'), at(written), []],
  ['a step back out of the filters', at('?sid=7', '#|filter'), at('?sid=7'), ['closeFilter']],
  ['a step back out of both', at('?sid=7', '#eachway|filter'), at('?sid=7'), ['undoEachWay']],
  ['another written search', at(written), at(written.replace('JFK', 'BOS')), ['newSearch']],
])('%s', (_, before, now, expected) => {
  expect(propUpdate(before, now)).toEqual(expected);
});
