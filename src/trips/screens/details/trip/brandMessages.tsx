import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getParsedData } from '../../../../common/storage/parsedData';
import { asTitle } from '../../../../common/text/language';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import type { BrandMessage } from '../../../domain/records/confirmationTrip';
import type { TripTypeName } from '../detailsRecords';
import { BrandMessageIcon } from './flightIcons';

/** Codes for messages about refunds and changes. */
const AllowedBrandMesssageGroups: readonly string[] = ['RF', 'VC'];

/** Returns a fare's messages about refunds and changes. */
export function getAllowedBrandMessages(text = ''): BrandMessage[] {
  const messages = getParsedData<BrandMessage[] | null>(text, []);
  return Array.isArray(messages)
    ? messages.filter((message) => AllowedBrandMesssageGroups.includes(message?.SubGroup ?? ''))
    : [];
}

const messageText = (message: BrandMessage) =>
  message.SubCodeDescription || message.WebServiceDescription || '';

export const shouldShowFareRules = (messages: readonly BrandMessage[], tripType?: TripTypeName): boolean =>
  tripType === 'UPCOMING' && messages.some(messageText);

const capitalised = (text: string) => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());

type AirlineBrandMessagesV2Props = {
  filteredBrandMessages: readonly BrandMessage[];
  isHorizontal?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function AirlineBrandMessagesV2({
  filteredBrandMessages,
  isHorizontal = false,
  style,
}: AirlineBrandMessagesV2Props) {
  const { Text } = useKitColors();
  return (
    <View style={[styles.messages, isHorizontal && styles.horizontal, style]}>
      {filteredBrandMessages.filter(messageText).map((message) => (
        <View key={messageText(message)} style={styles.message}>
          <BrandMessageIcon type={message.ServiceType} />
          <ResponsiveText style={[styles.text, { color: Text.Secondary }]}>
            {asTitle(messageText(message), capitalised)}
          </ResponsiveText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  messages: { gap: normalizeHeight(8), paddingHorizontal: normalizeWidth(4) },
  horizontal: { flexDirection: 'row', flexWrap: 'wrap' },
  message: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1 },
  text: { fontSize: 12, lineHeight: 15, fontWeight: '400', flexShrink: 1 },
});
