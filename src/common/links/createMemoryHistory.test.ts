import { createHistoryFacade, createMemoryHistory, type HistoryTarget } from './createMemoryHistory';

const at = (pathname: string, search = '', hash = '') => ({ pathname, search, hash });

test.each<[HistoryTarget, ReturnType<typeof at>]>([
  [{ pathname: '/air/listing', search: 'sid=7' }, at('/air/listing', '?sid=7')],
  [{ pathname: '/air/book', search: '?sid=7', hash: 'x' }, at('/air/book', '?sid=7', '#x')],
  [{ pathname: '/air/clienthandler', search: null }, at('/air/clienthandler')],
  [{ search: 'a=1' }, at('/start', '?a=1')],
  [
    { pathname: '/webview/hotel', search: 'https://m.example/remotesearch?t=h' },
    at('/webview/hotel', 'https://m.example/remotesearch?t=h'),
  ],
  ['/?SESSIONTIMEOUT=sessiontimeout', at('/', '?SESSIONTIMEOUT=sessiontimeout')],
  ['/a?b=1?c=2#d?e#f', at('/a', '?b=1?c=2', '#d?e#f')],
])('the history accepts %j as a location', (target, location) => {
  const history = createMemoryHistory();
  history.push('/start');
  history.push(target);
  expect(history.location).toEqual(location);
  history.replace(target);
  history.goBack();
  expect(history.location).toEqual(at('/start'));
});

test('listeners are called after each step, also for a step back from the first entry', () => {
  const history = createMemoryHistory();
  const heard: string[] = [];
  const stop = history.listen(({ pathname }) => heard.push(`${pathname} ${history.location.pathname}`));
  history.goBack();
  history.push('/a');
  history.replace('/b');
  history.goBack();
  stop();
  history.push('/c');
  expect(heard).toEqual(['/ /', '/a /a', '/b /b', '/ /']);
});

test('each overlay adds to the hash, and one step back removes one overlay', () => {
  const { default: history, addHistoryHashEntry, pushHistory, setHistory } = createHistoryFacade();
  pushHistory({ pathname: '/air/listing', search: 'sid=7' });
  addHistoryHashEntry('eachway');
  addHistoryHashEntry('eachway');
  expect(history.location).toEqual(at('/air/listing', '?sid=7', '#eachwayeachway'));
  history.goBack();
  expect(history.location.hash).toBe('#eachway');

  const other = createMemoryHistory();
  setHistory(other);
  pushHistory('/other');
  expect([history.location.pathname, other.location.pathname]).toEqual(['/air/listing', '/other']);
});
