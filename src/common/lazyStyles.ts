import { StyleSheet } from 'react-native';
import { lazyRecord } from './lazyRecord';

/** A style sheet of which a screen reads a few entries: each is made when it is first read. */
export function lazyStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  styles: Styles & StyleSheet.NamedStyles<unknown>,
): Styles {
  const makers = Object.entries(styles).map(([name, style]) => [
    name,
    () => StyleSheet.create({ style: style as object }).style,
  ]);
  return lazyRecord(Object.fromEntries(makers)) as Styles;
}
