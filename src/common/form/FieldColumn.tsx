import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTextScale } from '../../platform/textScale';

type FieldColumnProps = {
  /** Minimum width of the field at normal text size. */
  width: number;
  /** Share of the remaining width in the row. */
  share?: number;
  children: ReactNode;
};

/** Column for a field in a row that wraps. */
export const FieldColumn = ({ width, share = 1, children }: FieldColumnProps) => (
  <View style={{ flexGrow: share, flexShrink: 1, flexBasis: width * useTextScale() }}>{children}</View>
);
