import { Text, View } from 'react-native';
import { FormFieldV2 } from '../../../common/form/FormField';
import type { FieldDescription } from '../../../common/form/fieldTypes';
import { formFieldStyles } from '../../../common/form/formFieldStyles';
import { useColors } from '../../../common/ui/colors';

type PaxFieldProps = FieldDescription & { umnrOrder?: number };

export function PaxFieldV2({ umnrOrder, ...description }: PaxFieldProps) {
  const styles = formFieldStyles(useColors());
  return (
    <View testID="paxfield">
      <FormFieldV2 {...description} />
      {umnrOrder === 0 && <Text style={styles.note}>{globalThis.iLn.TravelerResources.UMNRCheck}</Text>}
    </View>
  );
}
