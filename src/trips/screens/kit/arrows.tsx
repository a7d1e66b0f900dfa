import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { useKitColors } from '../../../kit/theme/look';

type ArrowProps = { height?: number; width?: number; color?: string; testID?: string };

const arrow = (path: string, standardId?: string) => {
  const Drawing = lineDrawing(path, '#006EE3');
  return ({ height = 13, width = 13, color, testID = standardId }: ArrowProps) => {
    const { Primary } = useKitColors();
    return (
      <Drawing
        height={normalizeHeight(height)}
        width={normalizeWidth(width)}
        color={color ?? Primary}
        testID={testID}
      />
    );
  };
};

export const UpIcon = arrow('M4 16L12 8L20 16', 'up-action');
export const DownIcon = arrow('M4 8L12 16L20 8');
