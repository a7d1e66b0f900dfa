import { StyleSheet } from 'react-native';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';

export const AppTitle = ({ title, description }: { title?: string; description?: string }) => (
  <ResponsiveText style={styles.title} accessibilityRole="header" testID="app-header-title">
    {title}
    {description && (
      <ResponsiveText style={styles.description} testID="app-header-description">
        {`\n${description}`}
      </ResponsiveText>
    )}
  </ResponsiveText>
);

const styles = StyleSheet.create({
  title: { fontSize: 16, lineHeight: 20, fontWeight: 'bold', color: '#FFFFFF', textAlign: 'center' },
  description: { fontSize: 12, lineHeight: 16, fontWeight: 'normal', color: '#FFFFFF' },
});
