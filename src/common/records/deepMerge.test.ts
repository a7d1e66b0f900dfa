import { deepMerge } from './deepMerge';

test('deepMerge merges lists by position, lets null replace a value and does not change its inputs', () => {
  const common = { G: { L: [1, 2, 3], A: 'x', B: 1, R: [{ a: 1 }] } };
  const device = { G: { L: [9], A: null, B: undefined, R: [{ b: 2 }] } };

  const merged = deepMerge<typeof common>(common, undefined, device);
  expect(merged).toEqual({ G: { L: [9, 2, 3], A: null, B: 1, R: [{ a: 1, b: 2 }] } });

  merged.G.R[0]!.a = 5;
  merged.G.L.push(4);
  expect(common).toEqual({ G: { L: [1, 2, 3], A: 'x', B: 1, R: [{ a: 1 }] } });
  expect(device.G.R).toEqual([{ b: 2 }]);
});
