type Size = [number | undefined, string?];
const asked: Size[] = [[46], [16], [-44], [16, 'w'], [10.3], [-2.5], [2.5], [0], [undefined], [Number.NaN]];

test.each([
  { window: [375, 812], density: 3, sizes: [47, 16, -45, 17, 10, -3, 3, 0, 0, 0] },
  { window: [360, 800], density: 2, sizes: [46, 16, -44, 16, 11, -2, 3, 0, 0, 0] },
  { window: [360, 800], density: 1, sizes: [46, 16, -44, 16, 10, -2, 3, 0, 0, 0] },
])('sizes are scaled for a window of $window at a density of $density', ({ window, density, sizes }) => {
  jest.isolateModules(() => {
    const { Dimensions, PixelRatio } = require('react-native') as typeof import('react-native');
    const [width = 0, height = 0] = window;
    const measured = jest.spyOn(Dimensions, 'get');
    measured.mockReturnValue({ width, height, scale: density, fontScale: 1 });
    jest.spyOn(PixelRatio, 'get').mockReturnValue(density);
    const { normalize } = require('./normalize') as typeof import('./normalize');
    const scaled = () => asked.map((size) => normalize(...size));
    expect(scaled()).toEqual(sizes);
    // Rotate the device.
    measured.mockReturnValue({ width: height, height: width, scale: density, fontScale: 1 });
    expect(scaled()).toEqual(sizes);
  });
});
