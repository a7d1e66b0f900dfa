import { inPhrase, isSingular } from '../../../common/text/language';
import type { AllowanceItem, BaggageAllowanceRecord } from '../../store/types';

type Included = [isIncluded: boolean, quantity: number];

/**
 * Returns a function that reads one type of bag from a policy. Newer policies number their items. In older ones, only
 * the wording of the first item names the type.
 */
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

const checkPersonalItemAvailable = itemRule(2, 'personal');
const checkCarryOnItemAvailable = itemRule(1, 'carry');

/** Formats a quantity, such as "2 Carry-on bags". */
const numbered = (quantity: number, one: string, several: string) =>
  `${quantity} ${inPhrase(isSingular(quantity) ? one : several)}`;

/** Returns the cabin bags that the fare includes. `carryOn` names a carry-on bag even if there is none. */
export function cabinBags(items: AllowanceItem[]) {
  const texts = globalThis.iLn.PaymentResources;
  const [hasPersonal, personal] = checkPersonalItemAvailable(items);
  const [hasCarryOn, carryOn] = checkCarryOnItemAvailable(items);
  return {
    personal: hasPersonal && `${personal} ${inPhrase(texts.PersonalItem)}`,
    carryOn: numbered(hasCarryOn ? carryOn : 0, texts.CarryOnBag, texts.CarryOnBags),
    hasCarryOn,
  };
}

/** Returns the number of checked bags, and the policy's text for each: "23 kg" of "23 kg/50 lb". */
export function checkedBags({ Quantity = 0, Description }: AllowanceItem) {
  const { OneCheckedBag, BaggageCheckedBag, CheckedBags } = globalThis.iLn.PaymentResources;
  return {
    count: Quantity === 1 ? OneCheckedBag : numbered(Quantity, BaggageCheckedBag, CheckedBags),
    sizes: (Description ?? []).filter(Boolean).map((line) => line.split('/')[0] ?? ''),
  };
}

type Explained = { heading: string; description?: string | false; included: boolean[] };

/** Returns each type of bag, and whether it is included. Quantities are only named if an experiment asks for them. */
export function explainedBags(record: BaggageAllowanceRecord, showsQuantity: boolean): Explained[] {
  const texts = globalThis.iLn.PaymentResources;
  const [hasPersonal, personal] = checkPersonalItemAvailable(record.Allowances);
  const [hasCarryOn, carryOn] = checkCarryOnItemAvailable(record.Allowances);
  const checked = record.CheckedBagAllowances ?? [];
  const isPersonalIncluded = hasPersonal && personal > 0;
  const isCarryOnIncluded = hasCarryOn && carryOn > 0;
  const counted = (quantity: number, one: string, several: string) =>
    showsQuantity && quantity > 0 ? numbered(quantity, one, several) : one;
  const kinds: Explained[] = [
    {
      heading: counted(hasPersonal ? 1 : 0, texts.PersonalItem, texts.PersonalItem),
      description: isPersonalIncluded && texts.PersonalItemDescription,
      included: [isPersonalIncluded],
    },
    {
      heading: counted(hasCarryOn ? carryOn : 0, texts.CarryOnBag, texts.CarryOnBags),
      description: isCarryOnIncluded && texts.CarryOnBagDescription,
      included: [isCarryOnIncluded],
    },
    {
      heading: counted(checked[0]?.Quantity ?? 0, texts.BaggageCheckedBag, texts.CheckedBags),
      included: checked.map(({ Quantity = 0 }) => Quantity > 0),
    },
  ];
  return kinds.filter(({ included }) => included.length > 0);
}
