/*
 * Checks that a shorter list leaves no stale message behind, which can happen if equal texts serve
 * as React keys.
 */
import { render, screen } from '@testing-library/react-native';
import { ValidationErrors } from './errorList';

test('an error message shared by two fields disappears once both fields are corrected', () => {
  render(<ValidationErrors errors={['Choose a month', 'Choose a month', 'Choose a year']} />);
  screen.rerender(<ValidationErrors errors={['Choose a year']} />);
  expect(JSON.stringify(screen.toJSON())).not.toContain('month');
});
