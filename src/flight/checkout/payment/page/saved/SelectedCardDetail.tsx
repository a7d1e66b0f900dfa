import { Text, View } from 'react-native';
import { withColon } from '../../../../../common/text/withColon';
import { formatDate, readDate } from '../../../../../common/time/dates';
import { useColors } from '../../../../../common/ui/colors';
import { PressArea } from '../../../../../common/ui/PressArea';
import { useAppDispatch } from '../../../../store/hooks';
import { parseSvrDate } from '../../../../webcommon/helpers/serverDates';
import { paymentTexts } from '../../../paymentTexts';
import { managePayMethod } from '../../methodActions';
import { paymentOptionStyles } from '../paymentOptionStyles';
import { holderOf, type SavedCard } from './SavedCardSubmit';

const MASKED = '*****';

/** Returns the expiry as "MM/YY". The service sends either a full date or only month and year. */
function expiryOf({ ExpirationDate = '' }: SavedCard): string {
  const [, month, year] = /^(\d{2})\/(?:\d{2})?(\d{2})$/.exec(ExpirationDate) ?? [];
  if (month) return `${month}/${year}`;
  const date = parseSvrDate(ExpirationDate);
  return date && formatDate(readDate(date), 'mm/yy');
}
const phoneOf = (card: SavedCard) => (card.BillingPhone ?? '').replace(/(\d{3})(\d{3})(\d{4})/, '$1-$2-$3');
/** Not every country has states and postal codes. */
const addressOf = ({ Address1, Address2, City, State, PostalCode, Country }: SavedCard) =>
  [Address1, Address2, [City, State, PostalCode].filter(Boolean).join(' '), Country]
    .filter(Boolean)
    .join(', ');

type SelectedCardDetailProps = { selectedCard: SavedCard; isCapture?: boolean };

export function SelectedCardDetail({ selectedCard: card, isCapture }: SelectedCardDetailProps) {
  const dispatch = useAppDispatch();
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const hidden = (value: string) => (isCapture ? MASKED : value);
  const rows = [
    [texts.NameOnCard, holderOf(card)],
    [texts.ExpiryDate, hidden(expiryOf(card))],
    [texts.BillingPhone, hidden(phoneOf(card))],
    [texts.BillingAddress, hidden(addressOf(card))],
  ];
  return (
    <View>
      <PressArea
        role="link"
        onPress={() => dispatch(managePayMethod('cardpay'))}
        style={styles.linkAtEnd}
        testID="add-new-card"
      >
        <Text style={styles.link}>{texts.AddNewCard}</Text>
      </PressArea>
      {rows.map(([label, value]) => (
        <Text key={label} style={styles.text}>
          <Text style={styles.bold}>{withColon(label ?? '')}</Text>
          {` ${value}`}
        </Text>
      ))}
    </View>
  );
}
