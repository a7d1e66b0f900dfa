import { createContext, type ReactNode, use, useMemo, useState } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';
import { createFieldPlaces, type FieldPlaces } from './fieldPlaces';

/** Hears that a traveller is done with the field of this label; of a choice also what was chosen. */
type FieldReport = (label: string, choice?: string) => void;

type Kit = {
  report: FieldReport;
  /** The values were accepted before: every field shows its status from the start. */
  isTravelerValidated: boolean;
  trigger: (name: string) => Promise<boolean>;
  setValue: (name: string, value: unknown) => void;
  places: FieldPlaces;
};

const KitContext = createContext<Kit | null>(null);

export function useFormKit(): Kit {
  const kit = use(KitContext);
  if (!kit) throw new Error('A field stands outside of a FormKit');
  return kit;
}

type FormKitProps<Values extends FieldValues> = {
  /**
   * Made by the owner with `useForm({ mode: 'onBlur', shouldFocusError: false })`. An owner that reads `formState`
   * while drawing draws the whole form anew with each change of it; each field reads its own.
   */
  form: UseFormReturn<Values>;
  report: FieldReport;
  isTravelerValidated?: boolean;
  /** Made by an owner that scrolls to its fields. */
  places?: FieldPlaces;
  children: ReactNode;
};

/** Around every form whose fields are `FormField` or `FormFieldV2`. */
export function FormKit<Values extends FieldValues>(props: FormKitProps<Values>) {
  const { form, report, isTravelerValidated = false, children } = props;
  const [ownPlaces] = useState(createFieldPlaces);
  const places = props.places ?? ownPlaces;
  // These stay the same for the life of the form.
  const { trigger, setValue } = form as unknown as UseFormReturn;
  const kit = useMemo(
    () => ({ report, isTravelerValidated, trigger: (name: string) => trigger(name), setValue, places }),
    [report, isTravelerValidated, trigger, setValue, places],
  );
  return (
    <KitContext value={kit}>
      <FormProvider {...form}>{children}</FormProvider>
    </KitContext>
  );
}
