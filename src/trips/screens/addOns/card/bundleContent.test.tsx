/*
 * Checks the bundle texts against the code that fills and links them, in three languages, and then
 * the choice of icon. The bundle tests replace the global resources, build content with
 * `getBundleData` and render it through `AncillaryPoints`, so a mismatch between texts,
 * placeholders and link targets shows up here.
 */
import { render, screen } from '@testing-library/react-native';
import { enUs } from '../../../../data/resources/en-us';
import { esUs } from '../../../../data/resources/es-us';
import { frCa } from '../../../../data/resources/fr-ca';
import { BundleIds } from '../../../services/ancillaries/bundles';
import { AncillaryIcon } from '../icons/AncillaryIcon';
import { AncillaryPoints } from './AncillaryPoints';
import { getBundleData } from './bundleContent';

test.each([
  ['English', {}],
  ['Spanish', esUs.SelfServeResources],
  ['French', frCa.SelfServeResources],
])('in %s, every bundle lists its contents and each of its links has a target', (_, texts) => {
  // The translation is laid over the English texts, so a key missing from it falls back to
  // English. The English row adds nothing.
  globalThis.iLn.SelfServeResources = { ...enUs.SelfServeResources, ...texts } as never;
  for (const id of Object.values(BundleIds)) {
    const content = getBundleData(id);
    // The id stands on both sides of the comparison only so that a failure names the bundle.
    expect([id, Boolean(content.title), Boolean(content.points?.length)]).toEqual([id, true, true]);
    render(<AncillaryPoints points={content.points} content={content} textStyle={{}} />);
    expect(screen.queryByText(/baggageReimb|flightDiscount|info_blue|\{\{/)).toBeNull();
    // Each entry of `urlMap` has to produce exactly one link. An entry whose placeholder is absent
    // from the points, or whose key has no address, makes the count too low.
    expect(screen.queryAllByRole('link')).toHaveLength(Object.keys(content.urlMap ?? {}).length);
    // Automatic cleanup runs only after the whole test, so each bundle is removed before the next
    // one is rendered.
    screen.unmount();
  }
});

test('an e-mail address is shown as a link, a placeholder without a target as plain text', () => {
  const points = [{ text: 'Write to {{info_blueribbonbags}} or to {{nobody}}.' }];
  // Only the first placeholder has an entry here, so `nobody` has to lose its braces and stay
  // plain text.
  const urlMap = { info_blueribbonbags: 'info_blueribbonbags' };
  render(<AncillaryPoints points={points} content={{ urlMap }} textStyle={{}} />);
  expect(screen.getAllByRole('link').map(({ props }) => props.children)).toEqual([
    'info@blueribbonbags.example',
  ]);
  expect(screen.getByText('nobody')).toBeTruthy();
});

test("unreadable bundle texts leave only the bundle's title", () => {
  // A lone brace is not valid JSON, so the details fall back to an empty object. The title
  // survives because it is a resource of its own.
  globalThis.iLn.SelfServeResources = { ...enUs.SelfServeResources, BundleDetails: '{' };
  expect(getBundleData('brastowpack')).toMatchObject({ title: 'Brastow Pack', points: undefined });
  expect(getBundleData('')).toEqual({ id: 0, title: '', show: false, points: [], urlMap: {} });
});

// The first row also sets `isTripAdd`, which shows that `isBundle` takes precedence. The rows with
// `other` cover the fallback icons for unknown bundles and categories.
test.each([
  [{ isBundle: true, bundleId: 'supportpremium', isTripAdd: true }, 'bundle-support-package-icon'],
  [{ isBundle: true, bundleId: 'other' }, 'bundle-ancillary-icon'],
  [{ isTripAdd: true, tripAddCategory: 'FLIGHT_DELAY_PROTECTION', flowType: 3 }, 'trip-add-smart-delay-icon'],
  [{ isTripAdd: true, tripAddCategory: 'other' }, 'trip-add-esim-icon'],
  [{ flowType: 3, type: 'Travel assist classic' }, 'hotel-insurance-ancillary-icon'],
  [{ isTripAddBundle: true, flowType: 1 }, 'ancillary-icon'],
])('%j is shown with the icon %s', (props, id) => {
  render(<AncillaryIcon {...props} />);
  expect(screen.getByTestId(id, { includeHiddenElements: true })).toBeTruthy();
});
