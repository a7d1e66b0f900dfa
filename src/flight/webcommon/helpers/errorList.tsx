import { Markup } from '../../../common/text/markup';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { removeTags } from '../../../kit/text/textUtils';

/** An empty list stays in the page but is hidden. Without a list, nothing is rendered. */
export function ValidationErrors({ errors }: { errors?: string[] | null }) {
  if (!errors) return null;
  return (
    <LiveRegion
      role="alert"
      announcement={removeTags(errors.join(' '))}
      style={errors.length ? undefined : { display: 'none' }}
    >
      {errors.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two errors may have the same text
        <Markup key={index} text={text} />
      ))}
    </LiveRegion>
  );
}
