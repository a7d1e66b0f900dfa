import { useEffect, useMemo, useRef, useState } from 'react';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { isStillInFront } from '../../services/frame/bookingInFront';
import { updateCardType, updateNewCardDetails } from '../../services/payment/paymentActions';
import { getNewCardDetails } from '../../services/payment/paymentSelectors';
import {
  type CardProperty,
  type CardRules,
  type CardState,
  cardFields,
  cardProperties,
  cvvRoom,
  maskCardNumber,
  recordOf,
  withValue,
} from './newCardFields';

/** A pause in the typing. */
const PAUSE_MS = 150;

/** A card that was typed in before, as far as it was typed. */
function storedCard(rules: CardRules): CardState {
  const stored = getNewCardDetails(tripsState());
  const empty: CardState = {
    values: { cardNumber: '', cardHolderName: '', cardExpiry: '', cardCvv: '' },
    errors: {},
    cardType: stored?.cardType,
  };
  return cardProperties.reduce((state, property) => {
    const value = stored?.[property];
    return value ? withValue(state, property, value, rules) : state;
  }, empty);
}

/**
 * The card being typed in. Its fields show at once what is typed; at each pause it is cleaned, judged and put into the
 * store, each field for itself, since a browser fills in several together.
 */
export function useNewCard(rules: CardRules) {
  const [card, setCard] = useState(() => storedCard(rules));
  const [typed, setTyped] = useState<Partial<Record<CardProperty, string>>>({});
  const [isMasked, setMasked] = useState(() => Boolean(card.values.cardNumber && !card.errors.cardNumber));
  const latest = useRef({ card, rules });
  latest.current.rules = rules;

  const tools = useMemo(() => {
    const waiting = new Map<CardProperty, { text: string; timer: ReturnType<typeof setTimeout> }>();
    const take = (property: CardProperty, value: string) => {
      const next = withValue(latest.current.card, property, value, latest.current.rules);
      latest.current.card = next;
      setCard(next);
      dispatchTrips(updateNewCardDetails({ newCardDetails: recordOf(next) }));
    };
    const process = (property: CardProperty) => {
      const change = waiting.get(property);
      if (!change) return;
      clearTimeout(change.timer);
      waiting.delete(property);
      const isShorter = change.text.length < latest.current.card.values[property].length;
      take(property, cardFields[property].clean(change.text, isShorter));
      setTyped(({ [property]: _, ...others }) => others);
    };
    /** What was typed last counts at once. */
    const finish = () => [...waiting.keys()].forEach(process);
    return {
      finish,
      /** The card may have expired since it was typed: an app can sleep for days. */
      judgeAgain() {
        finish();
        take('cardExpiry', latest.current.card.values.cardExpiry);
      },
      drop() {
        for (const { timer } of waiting.values()) clearTimeout(timer);
        waiting.clear();
      },
      type(property: CardProperty, text: string) {
        clearTimeout(waiting.get(property)?.timer);
        waiting.set(property, { text, timer: setTimeout(() => process(property), PAUSE_MS) });
        setTyped((texts) => ({ ...texts, [property]: text }));
      },
      onFocus(property: CardProperty) {
        if (property === 'cardNumber') setMasked(false);
      },
      onBlur(property: CardProperty) {
        finish();
        const { values, errors } = latest.current.card;
        if (property === 'cardNumber' && values.cardNumber && !errors.cardNumber) setMasked(true);
      },
    };
  }, []);

  // What was typed right before the form goes is kept as well, unless it goes since another booking has been opened.
  useEffect(() => {
    const isInFront = isStillInFront();
    return () => (isInFront() ? tools.finish() : tools.drop());
  }, [tools]);
  const { cardType } = card;
  useEffect(() => dispatchTrips(updateCardType({ cardType })), [cardType]);

  return {
    cardType,
    errors: card.errors,
    cvvRoom: cvvRoom(card),
    /** Stay the same functions, so that a letter draws its own field alone. */
    tools,
    /** Of a good number that was left only the end can be read. */
    shown: (property: CardProperty) => {
      const value = typed[property] ?? card.values[property];
      return property === 'cardNumber' && isMasked ? maskCardNumber(value) : value;
    },
  };
}
