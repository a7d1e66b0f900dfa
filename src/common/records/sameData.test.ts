import { keepSameData } from './sameData';

const before = {
  way: { from: 'LAX', stops: [1, 2] },
  tabs: [{ name: 'all' }, { name: 'others' }],
  gone: undefined,
};

test('a response with unchanged content is replaced by the earlier record', () => {
  expect(keepSameData(before, structuredClone(before))).toBe(before);
});

test.each<[string, object]>([
  ['a changed value', { ...before, tabs: [{ name: 'all' }, { name: 'cheap' }] }],
  ['an additional field', { ...before, price: 1 }],
  ['an additional field in place of an empty one', { way: before.way, tabs: before.tabs, price: 1 }],
  ['a missing field', { tabs: before.tabs }],
  ['a missing list entry', { ...before, tabs: [before.tabs[0]] }],
  ['a list in place of a record', { ...before, way: [] }],
  ['null in place of a record', { ...before, way: null }],
])('a response with %s gives a new record that reuses the unchanged parts', (_, sent) => {
  const after = structuredClone(sent) as typeof before;
  const kept = keepSameData(before, after);
  expect(kept).toEqual(sent);
  expect(kept).not.toBe(before);
  expect(kept.tabs[0]).toBe(before.tabs[0]);
});
