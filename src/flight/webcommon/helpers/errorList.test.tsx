import { render, screen } from '@testing-library/react-native';
import { ValidationErrors } from './errorList';

test('a text that two fields gave goes when both are mended', () => {
  render(<ValidationErrors errors={['Choose a month', 'Choose a month', 'Choose a year']} />);
  screen.rerender(<ValidationErrors errors={['Choose a year']} />);
  expect(JSON.stringify(screen.toJSON())).not.toContain('month');
});
