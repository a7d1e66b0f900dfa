import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform, Text } from 'react-native';
import { LiveRegion, LiveText, QuietWhile } from './LiveRegion';

const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);

type PageProps = { sum: number; mistake?: string; isCovered?: boolean };

const Page = ({ sum, mistake, isCovered = false }: PageProps) => (
  <QuietWhile isCovered={isCovered}>
    <LiveRegion role="status">
      <Text aria-hidden>Sum</Text>
      <Text>
        {'Total: '}
        <Text>{sum}</Text>
      </Text>
      <Text aria-label="with taxes">*</Text>
    </LiveRegion>
    {mistake && <LiveText role="alert">{mistake}</LiveText>}
  </QuietWhile>
);

/** Returns what is announced while the page goes through the given states. */
function walk(...states: PageProps[]): string[] {
  announce.mockClear();
  const [first, ...others] = states;
  render(<Page {...first!} />);
  for (const state of others) screen.rerender(<Page {...state} />);
  return announce.mock.calls.map(([words]) => words);
}

test('an iPhone announces new and changed texts of the open page once', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(walk({ sum: 1 }, { sum: 1 }, { sum: 2 }, { sum: 2 })).toEqual(['Total: 2 with taxes']);
  expect(walk({ sum: 1, mistake: 'No name' }, { sum: 1 }, { sum: 1, mistake: 'No name' })).toEqual([
    'No name',
    'No name',
  ]);
  // Changes made while the page was covered are not announced once it is visible again.
  const below = { sum: 2, mistake: 'No name', isCovered: true };
  expect(walk({ sum: 1 }, below, { ...below, isCovered: false })).toEqual([]);
});

test("on Android the live region is left to the system's screen reader", () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(walk({ sum: 1 }, { sum: 2, mistake: 'No name' })).toEqual([]);
  expect(screen.getByRole('alert').props.accessibilityLiveRegion).toBe('polite');
});
