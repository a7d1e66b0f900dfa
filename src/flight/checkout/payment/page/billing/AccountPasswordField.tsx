import { useEffect, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { Text, TextInput, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useFieldPlace, useFocus } from '../../../../../common/form/FieldFrame';
import { useFormKit } from '../../../../../common/form/FormKit';
import { formFieldStyles } from '../../../../../common/form/formFieldStyles';
import { useColors } from '../../../../../common/ui/colors';
import { LiveText } from '../../../../../common/ui/LiveRegion';
import { PressArea } from '../../../../../common/ui/PressArea';
import { paymentTexts } from '../../../paymentTexts';
import { InvisibleCaptcha } from '../account/InvisibleCaptcha';
import { isHintFollowed, isNewPassword } from '../account/passwordRules';
import { paymentOptionStyles } from '../paymentOptionStyles';

/** A shorter password shows only the hint, not an error. */
const SHORTEST = 8;

const Eye = ({ isOpen, color }: { isOpen: boolean; color: string }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
    <Path d="M2 12C7 4 17 4 22 12C17 20 7 20 2 12Z" stroke={color} strokeWidth={1.8} fill="none" />
    <Circle cx={12} cy={12} r={3} stroke={color} strokeWidth={1.8} fill="none" />
    {!isOpen && <Path d="M4 20L20 4" stroke={color} strokeWidth={1.8} />}
  </Svg>
);

type AccountPasswordFieldProps = { preFieldName: string; showAccountCreation: boolean; isCapture?: boolean };

/** Optional password, with which the first traveller gets an account or is signed in when the booking is sent. */
export const AccountPasswordField = ({ showAccountCreation, ...props }: AccountPasswordFieldProps) =>
  showAccountCreation && <PasswordField {...props} />;

function PasswordField({ preFieldName, isCapture }: Omit<AccountPasswordFieldProps, 'showAccountCreation'>) {
  const name = `${preFieldName}.password`;
  const { setValue } = useFormContext();
  const { places } = useFormKit();
  const { view } = useFieldPlace(name);
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const fields = formFieldStyles(colors);
  const texts = paymentTexts();
  const [password, setPassword] = useState('');
  const [isShown, setShown] = useState(false);
  const isTyped = password !== '';
  // Otherwise the book button would cover the messages below the field.
  useEffect(() => {
    if (isTyped) places.makeRoomBelow(name);
  }, [isTyped, places, name]);
  const { hasFocus, onFocus, endFocus } = useFocus();
  const type = (text: string) => {
    setPassword(text);
    setValue(name, text);
  };
  return (
    <View ref={view} collapsable={false} style={styles.labelled}>
      <Text style={styles.text}>{`${texts.CreateAccountManageTrip} (${texts.Optional})`}</Text>
      <View style={[fields.inputWrapper, hasFocus && fields.focused]}>
        <TextInput
          value={password}
          onChangeText={type}
          editable={!isCapture}
          placeholder={texts.PasswordLabel}
          placeholderTextColor={colors.textFaint}
          accessibilityLabel={texts.PasswordLabel}
          autoCorrect={false}
          autoCapitalize="none"
          autoComplete="new-password"
          secureTextEntry={!isShown}
          onFocus={onFocus}
          onBlur={endFocus}
          style={fields.text}
        />
        <PressArea
          onPress={() => setShown(!isShown)}
          accessibilityLabel={isShown ? texts.HidePassword : texts.ShowPassword}
          style={styles.infoButton}
        >
          <Eye isOpen={isShown} color={colors.textSoft} />
        </PressArea>
      </View>
      {isTyped && !isCapture && <InvisibleCaptcha />}
      {!isHintFollowed(password) && <Text style={fields.note}>{texts.PasswordRestrictions}</Text>}
      {password.length >= SHORTEST && !isNewPassword(password) && (
        <LiveText role="alert" style={fields.errorText}>
          {texts.PasswordRefused}
        </LiveText>
      )}
    </View>
  );
}
