import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { openInAppBrowser } from '../../../kit/links/openInAppBrowser';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { emailValidator, urlValidator } from './linkTargets';

type DisclaimerLinkProps = {
  label?: string | number;
  /** Web page or e-mail address. Any other value, such as an amount, is rendered as plain text. */
  url?: string | number;
  /** Replaces the default style of a link or plain text. */
  style?: StyleProp<TextStyle>;
  guid?: string;
  /** Colour alone does not distinguish a link from the text around it. */
  underlineLink?: boolean;
  haptics?: boolean;
};

export function DisclaimerLink({
  label,
  url,
  style,
  guid,
  underlineLink = true,
  haptics,
}: DisclaimerLinkProps) {
  const styles = disclaimerLinkStyles(useKitColors());
  const isEmail = Boolean(emailValidator(url));
  const isUrl = Boolean(urlValidator(url));
  const isLink = isEmail || isUrl;
  const press = () => {
    const pressed = { isEmail, isUrl, url, guid };
    logEvent(EventNames.DISCLAIMER_LINK_PRESS, pressed, pressed);
    if (isEmail) globalThis.openLink?.(`mailto:${url}`);
    else if (isUrl) void openInAppBrowser(String(url));
  };
  return (
    <ResponsiveText
      accessibilityRole={isLink ? 'link' : 'text'}
      haptics={haptics}
      onPress={press}
      style={style ?? (isLink ? [styles.link, underlineLink && styles.underlined] : styles.plain)}
    >
      {label}
    </ResponsiveText>
  );
}

export const disclaimerLinkStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    link: { fontSize: 10, fontWeight: '400', color: Text.Link },
    underlined: { textDecorationLine: 'underline', textDecorationStyle: 'solid' },
    plain: { fontSize: 10, fontWeight: '400', color: Text.Secondary },
  }),
);
