import { StyleSheet, View } from 'react-native';
import { type CardLogo, CardSign, cardLogos, cardWord } from '../../../common/cards/CardSign';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { SupportedCard } from './cardTypes';

const ownCard = (): CardLogo => ({
  name: globalThis.iLn.SelfServeResources.OwnCreditCard,
  sign: cardWord('ZENTARO', '#201F4F', 7),
});

type CardStripProps = { cards: readonly SupportedCard[]; cardType?: string };

/** Logos of the accepted cards. Highlights the type of the card that is being typed in. */
export function CardStrip({ cards, cardType }: CardStripProps) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.strip}>
      {cards.map(({ Value }) => (
        <View
          key={Value}
          style={[styles.box, Value === cardType && styles.typed]}
          testID={`card-logo-${Value}${Value === cardType ? '-typed' : ''}`}
        >
          <CardSign {...(cardLogos[Value] ?? ownCard())} />
        </View>
      ))}
    </View>
  );
}

const sheet = kitThemed(({ Dark, Light, Border, Input }) =>
  StyleSheet.create({
    strip: { flexDirection: 'row', flexWrap: 'wrap', gap: normalizeWidth(3), rowGap: normalizeHeight(6) },
    box: {
      width: normalizeWidth(40),
      height: normalizeHeight(30),
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: Border,
      borderRadius: 5,
      backgroundColor: Light,
    },
    typed: {
      borderColor: Input.ActiveBorder,
      shadowColor: Dark,
      shadowOffset: { width: 0, height: normalize(7) },
      shadowRadius: 7,
      shadowOpacity: 0.5,
      elevation: 5,
      zIndex: 1,
    },
  }),
);
