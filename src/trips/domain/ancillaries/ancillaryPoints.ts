import { isEnglish } from '../../../common/text/language';
import { bookingAmount } from '../prices/priceDisplay';

/** One line on the card of a service. The services may send more fields than the card reads. */
export type AncillaryPoint = {
  text?: string;
  /** Limit of the benefit, such as an amount. */
  condition?: string;
  /** Shows an asterisk instead of the condition. */
  lazy?: boolean;
  type?: string;
  subPoints?: AncillaryPoint[];
  /** Any number above 1 puts the `subPoints` into two columns. */
  gridColumns?: number;
  showInfoIcon?: boolean;
  /** Longer text for the sheet with the details of a bought service. */
  description?: string;
  /** Values for the placeholders in the text. Only used in `subPoints`. */
  values?: { type?: string; value?: string | number; placeholder: string }[];
  /** Words for the extras that were bought in addition to the flight. */
  contentMap?: { seats?: string; baggage?: string; otherAddons?: string; addons?: string };
  [field: string]: unknown;
};

type Points = AncillaryPoint[] | undefined;

/** Replaces the first occurrence of a placeholder in each point. */
export const fillPlaceholder = (
  points: Points,
  field: 'text' | 'condition',
  placeholder: string,
  value: string,
): Points =>
  points?.map((point) => {
    const text = point[field];
    return text ? { ...point, [field]: text.replace(placeholder, () => value) } : point;
  });

/** Options for a fixed amount in US dollars, such as "$50". */
const fixed = { isRounded: true, converts: false, keepsDollar: true };
const groupedAmount = (amount?: string | number): string =>
  bookingAmount(amount, { ...fixed, usesDeviceFormat: true });

/** Formats a fixed amount in US dollars for the text of an add-on. In English, the digits are not grouped. */
export const fixedAmount = (amount: number): string =>
  isEnglish() ? bookingAmount(amount, fixed) : groupedAmount(amount);

/** Fills in the placeholders of hotel and car insurance, whose lines contain their own values. */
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
