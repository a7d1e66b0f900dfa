import type { AllowanceItem } from '../../store/types';

type Included = [isIncluded: boolean, quantity: number];

/** The newer policies number their items; of the older ones only the wording of the first item tells. */
const itemRule =
  (type: number, word: string) =>
  (items?: AllowanceItem[] | null): Included => {
    const [first] = items ?? [];
    if (!first) return [false, 0];
    if (globalThis.torvikSetting.ApplicationSettings.BaggageAllowanceVersion === 'V3') {
      const item = items!.find(({ Type }) => Number(Type) === type);
      return item ? [true, item.Quantity ?? 0] : [false, 0];
    }
    if (!Array.isArray(first.Description)) return [false, 0];
    const [wording = ''] = first.Description;
    return [String(wording).toLowerCase().includes(word), first.Quantity ?? 0];
  };

export const checkPersonalItemAvailable = itemRule(2, 'personal');
export const checkCarryOnItemAvailable = itemRule(1, 'carry');
