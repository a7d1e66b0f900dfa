import uniqBy from 'lodash/uniqBy';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CardSign, cardLogos } from '../../../../../common/cards/CardSign';
import { useColors } from '../../../../../common/ui/colors';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { CardFeeList } from './cardFieldRules';

type CardLogosProps = { cardFeeList: CardFeeList; higlightCard: readonly string[] };

/** Logos of the card types that the fare accepts. The type being typed is framed. */
export function CardLogos({ cardFeeList, higlightCard }: CardLogosProps) {
  const styles = paymentOptionStyles(useColors());
  return (
    <View style={styles.logos}>
      {uniqBy(cardFeeList, 'Value').map(({ Value }) => {
        const logo = cardLogos[Value];
        const isTyped = higlightCard.includes(Value);
        return (
          logo && (
            <View
              key={Value}
              style={[styles.cardsBorder, isTyped && styles.cardsBorderSelected]}
              testID={`card-logo-${Value}`}
            >
              <CardSign {...logo} />
            </View>
          )
        );
      })}
    </View>
  );
}

/** Returns the logo beside a saved card, or null for types without one. */
export function getCardTypeCss(cardType: string): ReactNode {
  const logo = cardType === 'UP' ? undefined : cardLogos[cardType];
  return logo ? <CardSign {...logo} /> : null;
}
