import * as kit from '../../../kit/theme/kitSkins';
import * as widget from '../../../search/skins/widgetSkin';
import * as air from './airSkin';

describe.each([
  ['flight screens', air],
  ['search widgets', widget],
  ['Trips screens', kit],
])('the skin of the %s', (_, skin) => {
  const link = () => skin.skinStyles.textLinkColor.color;

  beforeEach(() => {
    globalThis.theme = 'light';
    skin.updatePortalStyles(92);
    globalThis.refreshApp = jest.fn();
  });

  test('follows the portal first, then the theme, and re-renders the app only if it has changed', () => {
    const seen = [92, 95, 95, 92].map((portal) => {
      skin.updatePortalStyles(portal);
      return link();
    });
    expect(seen).toEqual(['#006ee3', '#1255AE', '#1255AE', '#006ee3']);
    expect(globalThis.refreshApp).toHaveBeenCalledTimes(2);

    globalThis.theme = 'dark';
    const secondBrand = skin.updatePortalStyles(95);
    expect(secondBrand).toBeUndefined();
    expect(link()).toBe('#1255AE');
    skin.updatePortalStyles('95');
    expect(skin.skinStyles.popoverContentLeftBorder).not.toEqual(
      expect.objectContaining({ borderLeftColor: '#1255AE' }),
    );
    skin.updatePortalStyles('quarne');
    expect(link()).toBe('#0216ca');
  });

  test('can be changed while no app is mounted', () => {
    globalThis.refreshApp = null;
    skin.updatePortalStyles(95);
    expect(link()).toBe('#1255AE');
  });
});

test('only the dark skin of the flight screens has its own style for error texts', () => {
  globalThis.theme = 'light';
  air.updatePortalStyles(92);
  expect(air.skinStyles.textError).toBeUndefined();
  globalThis.theme = 'dark';
  air.updatePortalStyles(92);
  expect(air.skinStyles.textError).toEqual({ color: '#b01010' });
  expect(air.skinStyles.whiteBG).toEqual({ backgroundColor: 'white' });
});
