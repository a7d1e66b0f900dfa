import { getParsedData } from './uiUtils';

test.each([
  [1, 14],
  [2, 15],
  [3, 14],
])('at a density of %d a size goes to whole pixels before it goes to whole units', (density, size) => {
  jest.isolateModules(() => {
    const { Dimensions, PixelRatio } = require('react-native') as typeof import('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 360, height: 720, scale: density, fontScale: 1 });
    jest.spyOn(PixelRatio, 'get').mockReturnValue(density);
    const { normalize } = require('./normalize') as typeof import('./normalize');
    expect([normalize(16), normalize(16, 'width'), normalize()]).toEqual([size, 16, 0]);
  });
});

test.each([
  ['[1]', [1]],
  ['', 'none'],
  [null, 'none'],
  ['{', 'none'],
])('the text %s gives %j', (text, value) => expect(getParsedData(text, 'none')).toEqual(value));
