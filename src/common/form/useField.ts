import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { useFormKit } from './FormKit';
import type { FieldDescription } from './fieldTypes';

type Wanted = Pick<FieldDescription, 'name' | 'validate' | 'hideIcon' | 'hideValidation'>;

/** One field of the form with its status. Only this field is drawn anew when its value or status changes. */
export function useField({ name, validate, hideIcon, hideValidation }: Wanted) {
  const { isTravelerValidated, trigger } = useFormKit();
  const { field, fieldState, formState } = useController({
    name,
    rules: { validate: (value) => validate?.(value) || true },
  });
  const showError = fieldState.isTouched || formState.isSubmitted || isTravelerValidated;
  const error = fieldState.error?.message ?? '';

  // The form keeps a message as it was told: in another language it is asked for anew.
  const { culture } = globalThis;
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever else changes is followed below
  useEffect(() => {
    if (error) void trigger(name);
  }, [culture]);

  /** The message that stands below the field follows what is typed. After a submit the form sees to that itself. */
  const change = (value: unknown) => {
    field.onChange(value);
    if (!showError || formState.isSubmitted || !validate) return;
    if ((validate(value) ?? '') !== error) void trigger(name);
  };

  const isUntold = hideValidation === 'whenEmpty' ? !field.value : hideValidation;
  const status = error ? 'error' : isUntold ? '' : 'correct';
  const errorClass: 'error' | 'correct' | '' = hideIcon || !showError ? '' : status;
  return { field, change, showError, error, errorClass };
}

export type BoundField = ReturnType<typeof useField>;
