import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { normalizeWidth } from '../../../../common/ui/normalize';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { FormField } from '../../kit/form/TripsFormField';
import type { PassLog } from '../passLog';
import type { PassportField } from './passportRecords';

export type PickerFieldProps = {
  field: PassportField;
  guid: string;
  isNewer: boolean;
  log: PassLog;
  /**
   * Called if the value changes, and also if the picker closes without a change, so that the value can be validated.
   */
  onChange: (value?: string, displayValue?: string) => void;
};

type Props = { field: PassportField; isOpen?: boolean; icon?: ReactNode; onPress: () => void };

export const inputTestId = (id: string) => `passport-form-input-${id}`;

export function PickerField({ field, isOpen, icon, onPress }: Props) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const { id, type, label, placeholder, modalInputType, displayValue, error } = field;
  return (
    <FormField
      type={type}
      label={texts[label]}
      value={displayValue || texts[placeholder]}
      valueStyle={displayValue ? undefined : styles.placeholder}
      error={error}
      icon={icon}
      modalInputType={modalInputType}
      modalOpen={isOpen}
      showDropDown={!icon}
      containerStyle={Boolean(icon) && styles.withIcon}
      onPress={onPress}
      testID={inputTestId(id)}
    />
  );
}

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    placeholder: { color: Text.Tertiary },
    withIcon: { paddingLeft: normalizeWidth(8) },
  }),
);
