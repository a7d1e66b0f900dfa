import { View } from 'react-native';
import { Markup } from '../../../common/markup';

/** Lists what is wrong with a form. It stays in the page, hidden, while there is nothing to tell. */
export function ValidationErrors({ errors }: { errors?: string[] | null }) {
  if (!errors) return null;
  return (
    <View role="alert" style={errors.length ? undefined : { display: 'none' }}>
      {errors.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two fields may fail with the same text
        <Markup key={index} text={text} />
      ))}
    </View>
  );
}
