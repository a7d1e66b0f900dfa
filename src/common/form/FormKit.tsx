import { createContext, type ReactNode, use, useMemo, useState } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';
import { createFieldPlaces, type FieldPlaces } from './fieldPlaces';

/** Called when the traveller has finished a field, with its label and, for the gender, the selected value. */
type FieldReport = (label: string, choice?: string) => void;

type Kit = {
  reportField: FieldReport;
  /** The values were accepted earlier, so every field shows its status from the start. */
  isTravelerValidated: boolean;
  trigger: (name: string) => Promise<boolean>;
  setValue: (name: string, value: unknown) => void;
  places: FieldPlaces;
};

const KitContext = createContext<Kit | null>(null);

export function useFormKit(): Kit {
  const kit = use(KitContext);
  if (!kit) throw new Error('A form field was rendered outside of a FormKit');
  return kit;
}

type FormKitProps<Values extends FieldValues> = {
  /**
   * Created by the owner with `useForm({ mode: 'onBlur', shouldFocusError: false })`. The owner should not read
   * `formState` while rendering, since each change would re-render the whole form. Every field reads its own state.
   */
  form: UseFormReturn<Values>;
  reportField: FieldReport;
  isTravelerValidated?: boolean;
  /** Passed by an owner that scrolls to its fields. */
  places?: FieldPlaces;
  children: ReactNode;
};

/** Required around every form that contains `FormField` or `FormFieldV2`. */
export function FormKit<Values extends FieldValues>(props: FormKitProps<Values>) {
  const { form, reportField, isTravelerValidated = false, children } = props;
  const [ownPlaces] = useState(createFieldPlaces);
  const places = props.places ?? ownPlaces;
  // These functions never change during the life of a form.
  const { trigger, setValue } = form as unknown as UseFormReturn;
  const kit = useMemo(
    () => ({ reportField, isTravelerValidated, trigger: (name: string) => trigger(name), setValue, places }),
    [reportField, isTravelerValidated, trigger, setValue, places],
  );
  return (
    <KitContext value={kit}>
      <FormProvider {...form}>{children}</FormProvider>
    </KitContext>
  );
}
