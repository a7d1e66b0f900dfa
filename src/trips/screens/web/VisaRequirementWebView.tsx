import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { visaAddress } from './visaAddress';

type Params = { passportIssuingCountry?: string; destinationCountry?: string };

export function VisaRequirementWebView({ route }: { route: { params?: Params } }) {
  const { passportIssuingCountry, destinationCountry } = route.params ?? {};
  return (
    <WebViewScreen
      source={{ uri: visaAddress(passportIssuingCountry, destinationCountry) }}
      enableKeyboardHeightAdjust
      navigationDisabled
      testID="visa-requirement-webview"
    />
  );
}
