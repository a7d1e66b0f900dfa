import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { isKQApp } from '../../../kit/kitValues';

type BrandIconProps = { height?: number; width?: number; color?: string; testID?: string };
type Settings = {
  height?: number;
  width?: number;
  testID?: string;
  /** Path for the second brand, if it differs. */
  second?: string;
};

export function brandIcon(path: string, { second = path, ...standard }: Settings = {}) {
  const Main = lineDrawing(path, '#006EE3', 1.5);
  const Second = lineDrawing(second, '#08418E', 2);
  return ({
    height = standard.height ?? 28,
    width = standard.width ?? 28,
    color,
    testID,
  }: BrandIconProps) => {
    const Drawing = isKQApp() ? Second : Main;
    return (
      <Drawing
        height={normalizeHeight(height)}
        width={normalizeWidth(width)}
        color={color}
        testID={testID ?? standard.testID}
      />
    );
  };
}
