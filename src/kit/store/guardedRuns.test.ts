import { createEffectStore } from './createEffectStore';
import { takeEvery, takeLatest, takeLeading } from './guardedRuns';

test.each([takeEvery, takeLatest, takeLeading])(
  'an effect that throws does not stop later runs or other effects',
  (take) => {
    const runs: string[] = [];
    const store = createEffectStore({ runs: () => null }, function* watch() {
      yield take('LOAD', function* load({ type, name }) {
        yield runs.push(`${type} ${name}`);
        if (name === 'broken') throw new Error('No cookie');
      });
      yield take('OTHER', ({ type }) => void runs.push(type));
    });
    for (const action of [
      { type: 'LOAD', name: 'broken' },
      { type: 'OTHER' },
      { type: 'LOAD', name: 'next' },
    ])
      store.dispatch(action);
    expect(runs).toEqual(['LOAD broken', 'OTHER', 'LOAD next']);
  },
);
