/*
 * Checks that a theme change reaches parts of an open form that are wrapped in memo. Form, Place
 * and Note get no changing props, so a render of Root alone would not update them; the refresh
 * count and the colours have to arrive through context.
 */
import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { RefreshProvider, useRefreshCount } from '../../common/ui/mountedRoots';
import { FormColors } from './FormColors';
import { updatePortalStyles, useFormSkin } from './widgetSkin';

const Place = memo(() => <Text style={{ color: useColors().text }}>Boston</Text>);
const Note = memo(() => <Text style={useFormSkin().tooltip}>Logan</Text>);
const Form = memo(() => (
  <FormColors>
    <Place />
    <Note />
  </FormColors>
));
const Root = () => (
  <RefreshProvider value={useRefreshCount()}>
    <Form />
  </RefreshProvider>
);

test('a theme change updates the memoised parts of an open form', () => {
  render(<Root />);
  expect(screen.getByText('Boston')).toHaveStyle({ color: '#000' });
  expect(screen.getByText('Logan')).toHaveStyle({ backgroundColor: '#f8f8f8' });
  globalThis.theme = 'dark';
  // The theme must be set before this call, which rebuilds the styles, and act applies the
  // resulting renders before the checks below.
  act(() => updatePortalStyles(92));
  expect(screen.getByText('Boston')).toHaveStyle({ color: '#E0E0E0' });
  expect(screen.getByText('Logan')).toHaveStyle({ backgroundColor: '#292929' });
});
