import { useEffect, useMemo, useRef, useState } from 'react';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { rememberOpenedBooking } from '../../services/frame/bookingInFront';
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

/** Pause in typing after which a field is checked, in ms. */
const PAUSE_MS = 150;

/** Returns the card that was typed in before, even if it is incomplete. */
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
 * State of the card that is being typed in. Fields show input immediately. After a pause, the input is cleaned, checked
 * and saved to the store. Each field has its own timer, because a browser fills in several fields at once.
 */
export function useNewCard(rules: CardRules) {
  const [card, setCard] = useState(() => storedCard(rules));
  const [typed, setTyped] = useState<Partial<Record<CardProperty, string>>>({});
  const [isMasked, setMasked] = useState(() => Boolean(card.values.cardNumber && !card.errors.cardNumber));
  const latest = useRef({ card, rules });
  latest.current.rules = rules;

  const tools = useMemo(() => {
    const waiting = new Map<CardProperty, { text: string; timer: ReturnType<typeof setTimeout> }>();
    const updateField = (property: CardProperty, value: string) => {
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
      updateField(property, cardFields[property].clean(change.text, isShorter));
      setTyped(({ [property]: _, ...others }) => others);
    };
    const finish = () => [...waiting.keys()].forEach(process);
    return {
      finish,
      /** Checks the expiry date again, because the app may have slept for days since the card was typed in. */
      revalidate() {
        finish();
        updateField('cardExpiry', latest.current.card.values.cardExpiry);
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

  // Saves what was typed right before the form closes, unless another booking was opened or the traveller has signed
  // out.
  useEffect(() => {
    const isInFront = rememberOpenedBooking();
    return () => (isInFront() ? tools.finish() : tools.drop());
  }, [tools]);
  const { cardType } = card;
  useEffect(() => dispatchTrips(updateCardType({ cardType })), [cardType]);

  return {
    cardType,
    errors: card.errors,
    cvvRoom: cvvRoom(card),
    /** These functions never change, so that typing re-renders only the field concerned. */
    tools,
    /**
     * Returns the text of a field. A valid card number shows only its last digits once its field has lost the focus.
     */
    shown: (property: CardProperty) => {
      const value = typed[property] ?? card.values[property];
      return property === 'cardNumber' && isMasked ? maskCardNumber(value) : value;
    },
  };
}
