import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Markup, type TagTable } from '../../common/text/markup';
import { themed, useColors } from '../../common/ui/colors';
import { LiveRegion } from '../../common/ui/LiveRegion';
import { PressArea } from '../../common/ui/PressArea';
import { Sheet } from '../../common/ui/Sheet';
import { removeTags } from '../../kit/text/textUtils';
import { useFormSkin } from '../skins/widgetSkin';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';
import { widgetModalStyles } from '../styles/widgetModalStyles';

type ValidationErrorsProps = {
  errors?: readonly string[];
  /** Shows the messages in a dialog instead of as red text on the page. */
  isModal?: boolean;
  clearErrors?: () => void;
  /** Shown above the messages in the dialog. */
  notice?: { title: string; text: string };
};

const plain = (children: ReactNode) => <Text>{children}</Text>;
const tags: TagTable = { b: plain, strong: plain, i: plain, em: plain, u: plain };

function Messages({ errors, isModal }: { errors: readonly string[]; isModal?: boolean }) {
  const styles = errorStyles(useColors());
  return (
    // A dialog needs no alert: screen readers already read its title, which is usually the first message.
    <LiveRegion
      role={isModal ? 'status' : 'alert'}
      announcement={removeTags(errors.join(' '))}
      style={styles.messages}
    >
      {errors.map((error, index) => (
        <Markup
          // biome-ignore lint/suspicious/noArrayIndexKey: two messages may have the same text
          key={`error${index}`}
          text={error}
          tags={tags}
          style={[widgetModalStyles.errorText, isModal ? styles.text : styles.error]}
        />
      ))}
    </LiveRegion>
  );
}

export function ValidationErrors({ errors = [], isModal, clearErrors, notice }: ValidationErrorsProps) {
  const { confirmButtonContainer } = useFormSkin();
  const styles = errorStyles(useColors());
  if (!errors.length && !notice) return null;
  if (!isModal) return <Messages errors={errors} />;
  const close = () => clearErrors?.();
  return (
    <Sheet
      place="middle"
      title={notice?.title ?? errors[0]!.replace(/<[^>]*>/g, ' ')}
      header={null}
      onRequestClose={close}
      style={styles.box}
      footer={
        <PressArea onPress={close} style={[widgetModalStyles.okayButton, confirmButtonContainer]}>
          <Text style={widgetModalStyles.okText}>{globalThis.iLn?.WidgetResources?.Okay}</Text>
        </PressArea>
      }
      testID="validationErrors"
    >
      {notice && (
        <View style={styles.notice}>
          <Text
            accessibilityRole="header"
            style={[widgetCommonStyles.textBase, widgetCommonStyles.textBold, styles.text]}
          >
            {notice.title}
          </Text>
          <Text style={[widgetCommonStyles.textLG, styles.text]}>{notice.text}</Text>
        </View>
      )}
      {errors.length > 0 && <Messages errors={errors} isModal />}
    </Sheet>
  );
}

const errorStyles = themed(({ text, error }) =>
  StyleSheet.create({
    messages: { marginBottom: 15, gap: 4 },
    box: { padding: 20 },
    notice: { gap: 6, marginBottom: 15 },
    text: { color: text },
    error: { color: error },
  }),
);
