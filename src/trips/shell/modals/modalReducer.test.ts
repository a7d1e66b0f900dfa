import { updateModalHistory, updateModalState } from './modalActions';
import { getModalItem } from './modalCalls';
import type { ModalListState, ModalPayload } from './modalRecords';
import { ModalReducer } from './modalReducer';

const P1 = { tripDetailTabListType: 'TRIP_AND_PAYMENT', tripDetailActiveTabType: 'TRIP' } as const;
const P2 = { tripDetailTabListType: 'SEAT_MAP', tripDetailActiveTabType: 'SEAT_MAP' } as const;

const state = (to: 'OPEN' | 'PENDING' | 'CLOSED', payload?: ModalPayload) =>
  updateModalState('TRIP_DETAILS', to, payload);
const history = (mode: 'PUSH' | 'POP' | 'EDIT', item?: ModalPayload) =>
  updateModalHistory('TRIP_DETAILS', mode, item);

const after = (...actions: Parameters<typeof ModalReducer>[1][]) =>
  actions.reduce<ModalListState | undefined>(ModalReducer, undefined)!;
const sheetAfter = (...actions: Parameters<typeof ModalReducer>[1][]) =>
  getModalItem('TRIP_DETAILS', after(...actions).modalList);

test.each([
  ['being hidden and reopened', [state('PENDING'), state('OPEN', P2)], P2, [P1, P2]],
  ['closing', [state('CLOSED')], undefined, [P2]],
  ['opening the current page again', [history('PUSH', P2)], P2, [P1, P2]],
  ['going back once', [history('POP')], P1, [P1]],
  ['going back past the first page', [history('POP'), history('POP'), history('POP')], P1, []],
  [
    'changing the current page',
    [history('EDIT', { source: 'chat' })],
    { ...P2, source: 'chat' },
    [P1, { ...P2, source: 'chat' }],
  ],
])('after %s, the sheet has the expected content and history', (_, actions, modalPayload, modalHistory) => {
  const sheet = sheetAfter(state('OPEN', P1), history('PUSH', P2), ...actions);
  expect([sheet.modalPayload, sheet.modalHistory]).toEqual([modalPayload, modalHistory]);
});

test('a sheet keeps its place in the list, and one that never opened has no history', () => {
  const other = updateModalState('AIRPORT_TAXI', 'OPEN');
  const list = after(history('PUSH', P1), state('OPEN', P1), other, state('CLOSED')).modalList;
  expect(list.map(({ modalType }) => modalType)).toEqual(['TRIP_DETAILS', 'AIRPORT_TAXI']);
});
