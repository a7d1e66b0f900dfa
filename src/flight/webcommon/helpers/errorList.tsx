import { Markup } from '../../../common/markup';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { removeTags } from '../../../kit/text/textUtils';

/** Without errors, the list stays in the page but is hidden. */
export function ValidationErrors({ errors }: { errors?: string[] | null }) {
  if (!errors) return null;
  return (
    <LiveRegion
      role="alert"
      words={removeTags(errors.join(' '))}
      style={errors.length ? undefined : { display: 'none' }}
    >
      {errors.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two fields may fail with the same text
        <Markup key={index} text={text} />
      ))}
    </LiveRegion>
  );
}
