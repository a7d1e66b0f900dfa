import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { useFormKit } from './FormKit';
import type { FieldDescription } from './fieldTypes';

type Wanted = Pick<FieldDescription, 'name' | 'validate' | 'hideIcon' | 'hideValidation'>;

/** Connects a field to its form and returns its status. Only this field re-renders when its value or status changes. */
export function useField({ name, validate, hideIcon, hideValidation }: Wanted) {
  const { isTravelerValidated, trigger } = useFormKit();
  const { field, fieldState, formState } = useController({
    name,
    rules: { validate: (value) => validate?.(value) || true },
  });
  const showError = fieldState.isTouched || formState.isSubmitted || isTravelerValidated;
  const error = fieldState.error?.message ?? '';

  // The form stores the error message, so a change of language must validate again to translate it.
  const { culture } = globalThis;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `culture` must run this
  useEffect(() => {
    if (error) void trigger(name);
  }, [culture]);

  /**
   * Updates the value, and the displayed error if it changes while typing. After a submit the form does that itself.
   */
  const change = (value: unknown) => {
    field.onChange(value);
    if (!showError || formState.isSubmitted || !validate) return;
    if ((validate(value) ?? '') !== error) void trigger(name);
  };

  const isTickHidden = hideValidation === 'whenEmpty' ? !field.value : hideValidation;
  const status = error ? 'error' : isTickHidden ? '' : 'correct';
  const errorClass: 'error' | 'correct' | '' = hideIcon || !showError ? '' : status;
  return { field, change, showError, error, errorClass };
}

export type BoundField = ReturnType<typeof useField>;
