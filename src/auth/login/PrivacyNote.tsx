import { StyleSheet, Text } from 'react-native';
import { Theme } from '../../theme/Theme';
import { TextLink } from '../../ui/text/TextLink';

/** What a guest agrees to when he gives his number. */
export function PrivacyNote({ onPress }: { onPress: () => void }) {
  const [text, link] = Theme.dictionary.auth.privacyPolicy;
  return (
    <Text style={styles.text}>
      {text}
      <TextLink onPress={onPress} style={styles.link}>
        {link}
      </TextLink>
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...Theme.fonts.caption, textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});
