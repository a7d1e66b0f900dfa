import { Markup } from '../../../common/markup';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { removeTags } from '../../../kit/text/textUtils';

/** Lists what is wrong with a form. It stays in the page, hidden, while there is nothing to tell. */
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
