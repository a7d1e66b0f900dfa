import { Text } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { writePrice } from '../../ui/Currency';

export type TextSegment = { text: string; isCurrency: boolean };

/** Splits a text at its amounts. An amount is a "$" followed by a word that contains a digit. */
export function getDynamicResourcetext(text?: string | null): TextSegment[] {
  if (!text) return [];
  const [start = '', ...pieces] = text.split('$');
  const plain = (piece: string): TextSegment => ({ text: piece, isCurrency: false });
  return [
    plain(start),
    ...pieces.flatMap((piece) => {
      const end = piece.indexOf(' ');
      const word = end < 0 ? piece : piece.slice(0, end);
      if (!/\d/.test(word)) return [plain(piece)];
      const amount = { text: word, isCurrency: true };
      return end < 0 ? [amount] : [amount, plain(piece.slice(end))];
    }),
  ];
}

const THOUSANDS = /,(?=\d{3})/g;

/**
 * Renders a text whose amounts are in the site's own currency, converted to the selected one. Must be placed inside a
 * `Text`.
 */
export function CurrencyResourceLoader({ resourcesObj }: { resourcesObj?: string | null }) {
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  return getDynamicResourcetext(resourcesObj).map(({ text, isCurrency }, index) => {
    const amount = Number.parseFloat(text.replace(THOUSANDS, ''));
    const isPrice = isCurrency && !Number.isNaN(amount);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change their order
      <Text key={index}>{isPrice ? writePrice(amount, currency, !text.includes('.')) : text}</Text>
    );
  });
}

export default CurrencyResourceLoader;
