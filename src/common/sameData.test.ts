import { keepSameData } from './sameData';

const before = {
  way: { from: 'LAX', stops: [1, 2] },
  tabs: [{ name: 'all' }, { name: 'others' }],
  gone: undefined,
};

test('an answer with the same content is the earlier record', () => {
  expect(keepSameData(before, structuredClone(before))).toBe(before);
});

test.each<[string, object]>([
  ['another value', { ...before, tabs: [{ name: 'all' }, { name: 'cheap' }] }],
  ['a field more', { ...before, price: 1 }],
  ['a field in place of one that was empty', { way: before.way, tabs: before.tabs, price: 1 }],
  ['a field less', { tabs: before.tabs }],
  ['an entry less', { ...before, tabs: [before.tabs[0]] }],
  ['a list in place of a record', { ...before, way: [] }],
  ['nothing in place of a record', { ...before, way: null }],
])('an answer with %s says so, and keeps what is the same', (_, sent) => {
  const after = structuredClone(sent) as typeof before;
  const kept = keepSameData(before, after);
  expect(kept).toEqual(sent);
  expect(kept).not.toBe(before);
  expect(kept.tabs[0]).toBe(before.tabs[0]);
});
