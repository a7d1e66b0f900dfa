import { memo, type Ref, useImperativeHandle, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Mark } from '../../../common/ui/Mark';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { KitLookProvider, useKitColors } from '../../../kit/theme/look';
import { FormField } from '../kit/form/TripsFormField';
import { CardStrip } from './CardStrip';
import type { CardTexts } from './cardTexts';
import { supportedCards } from './cardTypes';
import { type CardProperty, cardFields } from './newCardFields';
import { paymentLook } from './paymentLook';
import { useNewCard } from './useNewCard';

export type NewCardHandle = { revalidate: () => void };

type NewCardProps = {
  resources: CardTexts;
  /** Codes of the accepted cards. Defaults to all. */
  supportedCardTypeList?: readonly string[];
  /** Lets the caller check the card once more right before paying, including what was typed last. */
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

type CardFieldProps = {
  property: CardProperty;
  value: string;
  error?: string;
  maxLength?: number;
  tools: ReturnType<typeof useNewCard>['tools'];
};

const CardField = memo(({ property, value, error, maxLength, tools }: CardFieldProps) => {
  useRefresh();
  const { id, placeholder, keyboardType, autoComplete } = cardFields[property];
  return (
    <View style={field}>
      <FormField
        id={id}
        type="TEXT_INPUT"
        placeholder={globalThis.iLn.SelfServeResources[placeholder]}
        value={value}
        error={error}
        keyboardType={keyboardType}
        autoComplete={autoComplete}
        maxLength={maxLength}
        secureTextEntry={property === 'cardCvv'}
        onValueChange={(_: never, text: string) => tools.type(property, text)}
        onFocus={() => tools.onFocus(property)}
        onBlur={() => tools.onBlur(property)}
        valueStyle={fieldText}
        trailing={value ? <FieldMark error={error} /> : undefined}
        testID={`new-card-form-input-${id}`}
      />
    </View>
  );
});
const field = { flex: 1 };
const fieldText = { fontSize: Math.max(12, normalizeHeight(12)) };

export function NewCard({ resources, supportedCardTypeList, ref }: NewCardProps) {
  const supported = useMemo(() => supportedCards(supportedCardTypeList), [supportedCardTypeList]);
  const card = useNewCard({ resources, supported });
  const { revalidate } = card.tools;
  useImperativeHandle(ref, () => ({ revalidate }), [revalidate]);

  return (
    <View style={styles.form}>
      <CardStrip cards={supported} cardType={card.cardType} />
      <KitLookProvider value={paymentLook}>
        {rows.map((row) => (
          <View key={row.join()} style={styles.row}>
            {row.map((property) => (
              <CardField
                key={property}
                property={property}
                value={card.shown(property)}
                error={card.errors[property]}
                maxLength={property === 'cardCvv' ? card.cvvRoom : cardFields[property].maxLength}
                tools={card.tools}
              />
            ))}
          </View>
        ))}
      </KitLookProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: normalizeHeight(12) },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: normalizeWidth(10) },
});
