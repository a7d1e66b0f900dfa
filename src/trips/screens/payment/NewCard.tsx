import { type Ref, useImperativeHandle, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/normalize';
import { Mark } from '../../../common/ui/Mark';
import { KitLookProvider, useKitColors } from '../../../kit/theme/look';
import { FormField } from '../kit/form/TripsFormField';
import { CardStrip } from './CardStrip';
import type { CardTexts } from './cardTexts';
import { supportedCards } from './cardTypes';
import { type CardProperty, cardFields } from './newCardFields';
import { paymentLook } from './paymentLook';
import { useNewCard } from './useNewCard';

export type NewCardHandle = { finish: () => void };

type NewCardProps = {
  resources: CardTexts;
  /** Codes of the cards that can pay; all without them. */
  supportedCardTypeList?: readonly string[];
  /** Lets what was typed last count before it is paid with. */
  ref?: Ref<NewCardHandle>;
};

const rows: readonly (readonly CardProperty[])[] = [
  ['cardNumber'],
  ['cardHolderName'],
  ['cardExpiry', 'cardCvv'],
];

function FieldMark({ error }: { error?: string }) {
  const { Input, Success } = useKitColors();
  return (
    <Mark name={error ? 'warning' : 'tick'} size={normalize(18)} color={error ? Input.Error : Success} />
  );
}

/** The form for a card that is typed in now. */
export function NewCard({ resources, supportedCardTypeList, ref }: NewCardProps) {
  const supported = useMemo(() => supportedCards(supportedCardTypeList), [supportedCardTypeList]);
  const card = useNewCard({ resources, supported });
  const { finish } = card;
  useImperativeHandle(ref, () => ({ finish }), [finish]);

  const drawField = (property: CardProperty) => {
    const { id, placeholder, keyboardType, autoComplete, maxLength } = cardFields[property];
    const value = card.shown(property);
    const error = card.errors[property];
    const isCode = property === 'cardCvv';
    return (
      <View key={id} style={styles.field}>
        <FormField
          id={id}
          type="TEXT_INPUT"
          placeholder={globalThis.iLn.SelfServeResources[placeholder]}
          value={value}
          error={error}
          keyboardType={keyboardType}
          autoComplete={autoComplete}
          maxLength={isCode ? card.cvvRoom : maxLength}
          secureTextEntry={isCode}
          onValueChange={(_: never, text: string) => card.type(property, text)}
          onFocus={() => card.onFocus(property)}
          onBlur={() => card.onBlur(property)}
          valueStyle={styles.text}
          trailing={value ? <FieldMark error={error} /> : undefined}
          testID={`new-card-form-input-${id}`}
        />
      </View>
    );
  };
  return (
    <View style={styles.form}>
      <CardStrip cards={supported} cardType={card.cardType} />
      <KitLookProvider value={paymentLook}>
        {rows.map((row) => (
          <View key={row.join()} style={styles.row}>
            {row.map(drawField)}
          </View>
        ))}
      </KitLookProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: normalizeHeight(12) },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: normalizeWidth(10) },
  field: { flex: 1 },
  text: { fontSize: Math.max(12, normalizeHeight(12)) },
});
