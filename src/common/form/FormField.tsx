import type { ComponentType } from 'react';
import { View } from 'react-native';
import { ErrorLine } from './FieldFrame';
import type { FieldDescription, FieldLook, InputProps } from './fieldTypes';
import { GenderInput } from './GenderInput';
import { GooglePlaceApi } from './GooglePlaceApi';
import { Input } from './Input';
import { SelectInput } from './SelectInput';
import { type BoundField, useField } from './useField';

type BoundInput = ComponentType<InputProps & { bound: BoundField }>;

const inputs: Readonly<Record<FieldDescription['fieldType'], BoundInput>> = {
  select: SelectInput,
  input: Input,
  gender: GenderInput,
  dob: Input,
  exp: Input,
  address: GooglePlaceApi,
};

function Field({ labelPosition, ...description }: FieldDescription & { labelPosition: FieldLook }) {
  const bound = useField(description);
  const FieldInput = inputs[description.fieldType];
  return (
    <View>
      <FieldInput {...description} labelPosition={labelPosition} bound={bound} />
      {!description.hideErrorMessage && <ErrorLine name={description.name} error={bound.error} />}
    </View>
  );
}

/** A field of a form inside a `FormKit`, with its label inside the box. */
export const FormField = (description: FieldDescription) => <Field {...description} labelPosition="inside" />;

/** Like `FormField`, with the label above the box, whose border turns red for an error. */
export const FormFieldV2 = (description: FieldDescription) => (
  <Field {...description} labelPosition="above" />
);
