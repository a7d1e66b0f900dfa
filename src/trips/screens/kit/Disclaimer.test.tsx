/*
 * Tests how disclaimer JSON becomes text and links, and where a pressed link leads. The first
 * tests render the whole `Disclaimer`, the later ones `DisclaimerLink` alone, with the browser and
 * the mail app replaced by mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { mockTripsApp } from '../../../../test/mockTripsApp';
import { Disclaimer, type DisclaimerContent } from './Disclaimer';
import { DisclaimerLink } from './DisclaimerLink';

jest.mock('expo-web-browser', () => ({
  ...jest.requireActual('expo-web-browser'),
  openBrowserAsync: jest.fn(async () => ({ type: 'opened' })),
}));

/**
 * Later `props` win, so a test can override the amount of 100.
 */
const draw = (content: DisclaimerContent, props = {}) =>
  render(<Disclaimer disclaimer={JSON.stringify(content)} usdAmount={100} {...props} />);

// `currency_amount` maps to its own name, so the label is the generated target, $100, instead of
// the placeholder's name. `time` is also in the map, but its entry in `DisclaimerValues` makes it
// highlighted text.
test('a disclaimer shows its links, amounts and highlighted words within the text', () => {
  mockTripsApp({ bookingAmount: (amount) => `$${amount}` });
  draw(
    {
      DisclaimerLegend: 'Rules:',
      DisclaimerDescription: 'See {{ Fare rules }}{{currency_amount}}. Wait {{time}}.',
      DisclaimerMap: { 'Fare rules': 'farerules', currency_amount: 'currency_amount', time: 'faq' },
      DisclaimerValues: [{ placeholder: 'time', type: 'highlighted_text', value: 'time' }],
    },
    { dynamicContentMap: { time: '2 hrs' } },
  );
  expect(screen.getByText('Rules: See Fare rules$100. Wait 2 hrs.')).toBeTruthy();
  // The amount passes through `DisclaimerLink` too, but gets the role `text`.
  expect(screen.getAllByRole('link').map((link) => link.props.children)).toEqual(['Fare rules']);
});

// `null` is valid JSON, so it parses without an error and needs the component's own fallback to an
// empty object.
test.each(['', 'no JSON', 'null'])('an invalid disclaimer such as %j shows nothing', (text) => {
  render(<Disclaimer disclaimer={text} />);
  expect(screen.queryByText(/./)).toBeNull();
});

test.each([
  ['www.site.example/a', 'https://www.site.example/a'],
  ['http://site.example', 'http://site.example'],
  // A link in a partner's text must not be able to open other apps.
  ['intent:x', undefined],
  ['Policy:No refund', undefined],
  ['1-888-555-0100', undefined],
])('pressing the link %s opens %s', (url, opened) => {
  // Without this, `calls[0]` could come from an earlier row of the table.
  jest.mocked(openBrowserAsync).mockClear();
  render(<DisclaimerLink label="Go" url={url} />);
  fireEvent.press(screen.getByText('Go'));
  expect(jest.mocked(openBrowserAsync).mock.calls[0]?.[0]).toBe(opened);
});

test('pressing an e-mail address opens the mail app', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<DisclaimerLink label="Write" url="Help@Site.example" />);
  fireEvent.press(screen.getByText('Write'));
  expect(open).toHaveBeenCalledWith('mailto:Help@Site.example');
});
