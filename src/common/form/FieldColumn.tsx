import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTextScale } from '../../platform/textScale';

type FieldColumnProps = {
  /** The least that its field needs, with texts of the usual size. */
  width: number;
  /** Its share of what is left in the row. */
  share?: number;
  children: ReactNode;
};

/** The place of a field in a row that wraps. */
export const FieldColumn = ({ width, share = 1, children }: FieldColumnProps) => (
  <View style={{ flexGrow: share, flexShrink: 1, flexBasis: width * useTextScale() }}>{children}</View>
);
