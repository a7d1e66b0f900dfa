import { Image, Text, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useColors } from '../../../../../common/ui/colors';
import { CustomPopover } from '../../../../ui/CustomPopover';
import { CDN_PORTAL_URL } from '../../../../ui/cdn';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';

const picture = (file: string) => ({
  uri: `${CDN_PORTAL_URL}/92/images/air/${file}?v=${globalThis.CDN_VERSION}`,
});

/** Icon of the side of the card that carries the security code: for Amex the front, otherwise the back. */
const CardSide = ({ isAmex, color }: { isAmex: boolean; color: string }) => (
  <Svg width={28} height={20} viewBox="0 0 28 20" aria-hidden>
    <Rect x={1} y={1} width={26} height={18} rx={3} stroke={color} strokeWidth={1.5} fill="none" />
    {!isAmex && <Path d="M1 6H27" stroke={color} strokeWidth={3} />}
    <Path d={isAmex ? 'M17 7H24' : 'M16 13H23'} stroke={color} strokeWidth={3} />
  </Svg>
);

export function CvvHelp({ cardType }: { cardType: string }) {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const texts = paymentTexts();
  const sides = [
    { file: 'visa.png', title: texts.CVVVisaTitle, text: texts.CVVVisaContent },
    { file: 'american.png', title: texts.CVVAmexTitle, text: texts.CVVAmexContent },
  ];
  return (
    <CustomPopover
      openLabel={texts.CVVTitle}
      closeLabel={globalThis.iLn.HomeResources.Close}
      popoverLink={<CardSide isAmex={cardType === 'AX'} color={colors.textSoft} />}
      popoverContent={
        <View style={styles.CVVWidth}>
          <Text style={styles.CVVTitle}>{texts.CVVTitle}</Text>
          <Text style={styles.note}>{texts.CVVContent}</Text>
          {sides.map(({ file, title, text }) => (
            <View key={file}>
              <Image source={picture(file)} style={styles.CVVImage} resizeMode="contain" />
              <Text style={styles.CVVTitle}>{title}</Text>
              <Text style={styles.note}>{text}</Text>
            </View>
          ))}
        </View>
      }
    />
  );
}
