import { isEnglish } from '../../../common/language';
import { bookingAmount } from '../prices/priceDisplay';

/** A line on the card of a service. The services' texts may give it more fields, which the card reads. */
export type AncillaryPoint = {
  text?: string;
  /** How far the benefit goes, such as an amount. */
  condition?: string;
  /** The condition is only hinted at, by an asterisk. */
  lazy?: boolean;
  type?: string;
  subPoints?: AncillaryPoint[];
  /** Of the lines below; more than one stand side by side. */
  gridColumns?: number;
  showInfoIcon?: boolean;
  /** More about it, for the sheet with the details of a bought service. */
  description?: string;
  /** What takes the place of the placeholders of a line under another. */
  values?: { type?: string; value?: string | number; placeholder: string }[];
  /** Words for what was bought beside the flight. */
  contentMap?: { seats?: string; baggage?: string; otherAddons?: string; addons?: string };
  [field: string]: unknown;
};

type Points = AncillaryPoint[] | undefined;

/** The points with the first place of a placeholder filled in. */
export const filled = (
  points: Points,
  field: 'text' | 'condition',
  placeholder: string,
  value: string,
): Points =>
  points?.map((point) => {
    const text = point[field];
    return text ? { ...point, [field]: text.replace(placeholder, () => value) } : point;
  });

/** A fixed amount in US dollars, such as "$50". */
const fixed = { isWhole: true, converts: false, keepsDollar: true };
const groupedAmount = (amount?: string | number): string =>
  bookingAmount(amount, { ...fixed, isLocal: true });

/** The same within a line of the add-ons, whose English has its digits in one piece. */
export const fixedAmount = (amount: number): string =>
  isEnglish() ? bookingAmount(amount, fixed) : groupedAmount(amount);

/** The points of stays and rentals, whose lines bring their own amounts. */
export const withOwnValues = (points: AncillaryPoint[]): AncillaryPoint[] =>
  points.map((point) =>
    point.subPoints?.length
      ? {
          ...point,
          subPoints: point.subPoints.map((line) => ({
            ...line,
            text: (line.values ?? []).reduce(
              (text, { type, value, placeholder }) =>
                text.replace(placeholder, () => (type === 'amount' ? groupedAmount(value) : String(value))),
              line.text ?? '',
            ),
          })),
        }
      : point,
  );
