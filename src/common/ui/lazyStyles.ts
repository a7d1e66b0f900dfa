import { StyleSheet } from 'react-native';
import { lazyRecord } from '../records/lazyRecord';

/**
 * Creates a style sheet whose entries are created on first read, for large sheets of which a screen uses only a few.
 */
export function lazyStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  styles: Styles & StyleSheet.NamedStyles<unknown>,
): Styles {
  const makers = Object.entries(styles).map(([name, style]) => [
    name,
    () => StyleSheet.create({ style: style as object }).style,
  ]);
  return lazyRecord(Object.fromEntries(makers)) as Styles;
}
