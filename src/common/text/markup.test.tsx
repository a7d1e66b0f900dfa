/*
 * Tests the parser on its own, by comparing trees written as text, and then the rendered
 * component, by pressing its links.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Markup, parseMarkup } from './markup';

/**
 * Shows the nesting in one string: an element becomes its tag and contents in brackets, so a tag
 * without contents gives "[br ]".
 */
const textOf = (nodes: ReturnType<typeof parseMarkup>): string =>
  nodes.map((node) => (typeof node === 'string' ? node : `[${node.tag} ${textOf(node.children)}]`)).join('');

test.each([
  ['Choose a <b>return</b> date', 'Choose a [b return] date'],
  ['under 2 < 3 & so on', 'under 2 < 3 & so on'],
  ['fish &amp; chips &lt;b&gt; &#39;now&#x27; &unknown;', "fish & chips <b> 'now' &unknown;"],
  ['one<br/>two<BR>three', 'one[br ]two[br ]three'],
  ['<b>never <i>closed', '[b never [i closed]]'],
  ['a stray </b> end', 'a stray  end'],
])('the markup of "%s" is parsed correctly', (text, tree) => {
  expect(textOf(parseMarkup(text))).toBe(tree);
});

test('markup opens only links to pages, phone numbers and mailboxes, and drops scripts', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(
    <Markup
      text={'<a href="tel:+1800">Call</a> or <a href="javascript:alert(1)">run</a><script>x()</script>'}
    />,
  );
  fireEvent.press(screen.getByText('Call'));
  fireEvent.press(screen.getByText('run'));
  // Both links were pressed, but only one may reach `Linking`. `Markup` passes each address on
  // unchanged, so this result depends on `globalThis.openLink`.
  expect(open.mock.calls).toEqual([['tel:+1800']]);
  expect(screen.queryByText(/x\(\)/)).toBeNull();
});
