import { useEffect, useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, Text, View } from 'react-native';
import { cvvLength } from '../../../../../common/cards/cardFaults';
import { FieldColumn } from '../../../../../common/form/FieldColumn';
import { FieldBox } from '../../../../../common/form/FieldFrame';
import { FormField } from '../../../../../common/form/FormField';
import { FormKit } from '../../../../../common/form/FormKit';
import { formFieldStyles } from '../../../../../common/form/formFieldStyles';
import { normalizeNumeric } from '../../../../../common/form/normalisers';
import { withColon } from '../../../../../common/text/withColon';
import { useColors } from '../../../../../common/ui/colors';
import { arrowsBetween, tabStop } from '../../../../../common/ui/keys';
import { Mark } from '../../../../../common/ui/Mark';
import { PressArea } from '../../../../../common/ui/PressArea';
import { useIsSnapshot } from '../../../../../common/ui/snapshotPage';
import { callNoteAPI } from '../../../../analytics/abandonment';
import { useAppDispatch } from '../../../../store/hooks';
import { paymentTexts } from '../../../paymentTexts';
import { reportFieldChange } from '../../../reportFieldChange';
import { getCardTypeCss } from '../card/CardLogos';
import { CvvHelp } from '../card/CvvHelp';
import { validateCVV } from '../card/cardFieldRules';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentPanelProps } from '../paymentPanel';
import { useBookTrigger } from '../useBookTrigger';
import { type SavedCard, SavedCardSubmit } from './SavedCardSubmit';
import { SelectedCardDetail } from './SelectedCardDetail';

declare global {
  /**
   * Index of the saved card that was selected when the form was last submitted or closed. Screenshots of the page show
   * that card.
   */
  var selectedCardIndex: number | undefined;
}

const maskedNumber = ({ CardNumber = '' }: SavedCard) => `**** **** **** ${CardNumber}`;

/** Returns the index of the selected card, and remembers it for screenshots of the page. */
function useChosenCard(cards: SavedCard[], isCapture: boolean) {
  const isSnapshot = useIsSnapshot();
  const [index, setIndex] = useState(() => {
    const remembered = isCapture ? globalThis.selectedCardIndex : undefined;
    if (remembered !== undefined && cards[remembered]) return remembered;
    return Math.max(
      cards.findIndex(({ IsDefault }) => IsDefault),
      0,
    );
  });
  const remember = () => {
    if (!isSnapshot) globalThis.selectedCardIndex = index;
  };
  const latest = useRef(remember);
  useEffect(() => {
    latest.current = remember;
  });
  useEffect(() => () => latest.current(), []);
  // Another member may have signed in, with fewer cards.
  return { index: Math.min(index, cards.length - 1), setIndex, remember };
}

type CardListProps = { cards: SavedCard[]; index: number; onPick: (index: number) => void };

function CardList({ cards, index, onPick }: CardListProps) {
  const styles = paymentOptionStyles(useColors());
  return (
    <ScrollView nestedScrollEnabled overScrollMode="never" style={styles.tooltipContainer}>
      <View role="radiogroup" aria-label={paymentTexts().PayWithSavedCard} {...arrowsBetween(['radio'])}>
        {cards.map((card, place) => (
          <PressArea
            key={card.CardId}
            role="radio"
            aria-checked={place === index}
            onPress={() => onPick(place)}
            style={styles.selectedCardNumberDD}
            {...tabStop(place === index)}
          >
            {getCardTypeCss(card.CardType)}
            <Text style={styles.text}>{maskedNumber(card)}</Text>
          </PressArea>
        ))}
      </View>
    </ScrollView>
  );
}

type SavedCardFormProps = Pick<PaymentPanelProps, 'isCapture' | 'paymentSettings' | 'scrollTo'> & {
  cards: SavedCard[];
};

/** Only the card's security code has to be typed. */
export function SavedCardForm({ cards, isCapture = false, paymentSettings, scrollTo }: SavedCardFormProps) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const texts = paymentTexts();
  const form = useForm({ mode: 'onBlur', shouldFocusError: false, defaultValues: { cvv: '' } });
  const { index, setIndex, remember } = useChosenCard(cards, isCapture);
  const [isOpen, setOpen] = useState(false);
  const view = useRef<View>(null);
  const card = cards[index]!;

  useBookTrigger(() => {
    remember();
    void form.handleSubmit(
      ({ cvv }) => SavedCardSubmit(dispatch, card, cvv, paymentSettings.email),
      () => scrollTo(view.current),
    )();
  });
  const pick = (place: number) => {
    setOpen(false);
    if (place === index) return;
    void dispatch(callNoteAPI('air/payment', place, 'selectedCardIndex'));
    // Clears the security code, which differs from card to card.
    form.reset();
    setIndex(place);
  };

  return (
    <FormKit form={form} reportField={reportFieldChange}>
      <View ref={view} collapsable={false} style={styles.cardContainer}>
        <View style={styles.columns}>
          <FieldColumn width={224} share={2}>
            <PressArea
              onPress={() => setOpen(true)}
              accessibilityLabel={`${withColon(texts.PayWithSavedCard)} ${card.CardNumber}`}
              aria-expanded={isOpen}
              testID="saved-card"
            >
              <FieldBox
                labelPosition="inside"
                status=""
                trailing={cards.length > 1 && <Mark name="down" size={18} color={colors.textSoft} />}
              >
                <View style={styles.selectedCardNumber}>
                  {getCardTypeCss(card.CardType)}
                  <Text numberOfLines={1} ellipsizeMode="head" style={formFieldStyles(colors).chosen}>
                    {maskedNumber(card)}
                  </Text>
                </View>
              </FieldBox>
            </PressArea>
            {isOpen && cards.length > 1 && <CardList cards={cards} index={index} onPick={pick} />}
          </FieldColumn>
          <FieldColumn width={110}>
            {card.IsCvvAvailable1 === true ? (
              <Text style={styles.noCode}>{texts.NoCvvNeeded}</Text>
            ) : (
              <FormField
                key={index}
                name="cvv"
                fieldType="input"
                label={texts.CVV}
                validate={(cvv: string) => validateCVV(cvv, card.CardType, texts)}
                hideValidation
                isNarrow
                isCapture={isCapture}
                trailing={<CvvHelp cardType={card.CardType} />}
                meta={{
                  keyboardType: 'numeric',
                  returnKeyType: 'done',
                  autoComplete: 'cc-csc',
                  secureTextEntry: true,
                  maxLength: cvvLength(card.CardType),
                  normalize: normalizeNumeric,
                }}
              />
            )}
          </FieldColumn>
        </View>
        <SelectedCardDetail selectedCard={card} isCapture={isCapture} />
      </View>
    </FormKit>
  );
}
