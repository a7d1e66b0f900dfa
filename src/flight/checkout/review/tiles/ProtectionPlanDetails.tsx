import { ScrollView, StyleSheet, Text } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { useColors } from '../../../../common/ui/colors';
import { PageLink } from '../../../ui/PageLink';
import type { PresentedScreenProps } from '../../../ui/PresentScreen';
import { hasAdministeredPlan, planAddress } from '../../extras/protectionPlan';
import { tileStyles, tileTexts } from './tileParts';

const SHEET_GONE_MS = 500;
const ADMINISTRATOR = 'assistance-fees@tripmate.example';

/** Links close this page first, because another page cannot open above it. */
export function TpDetails({ refViewModel: close }: Pick<PresentedScreenProps<() => void>, 'refViewModel'>) {
  const styles = tileStyles(useColors());
  const texts = tileTexts();
  const closeThen = (open: () => void) => () => {
    close();
    setTimeout(open, SHEET_GONE_MS);
  };
  const plan = (text: string) => (
    <PageLink
      text={text}
      open={closeThen(() => globalThis.openURL?.(planAddress(), texts.TravelProtectionPage))}
    />
  );
  const isSecondBrand = globalThis.PORTAL_ID === SECOND_BRAND_PORTAL;
  return (
    <ScrollView contentContainerStyle={page.content}>
      <Text style={styles.text}>
        <Text style={styles.bold}>{texts.TravelProtection}</Text>
        {` ${texts.TPMsg1}`}
      </Text>
      <Text style={styles.text}>{texts.TPMsg2}</Text>
      <Text style={styles.text}>{texts.TPMsg3}</Text>
      <Text style={styles.text}>{texts.TPMsg5}</Text>
      {hasAdministeredPlan() ? (
        <>
          <Text style={styles.text}>
            {`${texts.TPMsg6} `}
            {plan(texts.TPMsg10)}
            {` ${texts.TPMsg8} ${texts.EmailTripmateAssistant} `}
            <PageLink
              text={`${ADMINISTRATOR}.`}
              open={closeThen(() => globalThis.openLink?.(`mailto:${ADMINISTRATOR}`))}
            />
            {texts.TPMsg11}
            {plan('Trip Mate')}
            {`. ${texts.TPMsg12}`}
          </Text>
          {isSecondBrand ? (
            <>
              <Text style={styles.text}>{texts.ForNYNotice}</Text>
              <Text style={styles.text}>{texts.QuestionsRegardingInsurance}</Text>
            </>
          ) : (
            <Text style={styles.text}>{texts.TripProtectionMadeAvailable}</Text>
          )}
        </>
      ) : (
        <Text style={styles.text}>
          {`${texts.TPMsg6} `}
          {plan(texts.TPMsg7)}
          {` ${texts.TPMsg8}`}
        </Text>
      )}
    </ScrollView>
  );
}

const page = StyleSheet.create({ content: { gap: 16, paddingBottom: 32 } });
