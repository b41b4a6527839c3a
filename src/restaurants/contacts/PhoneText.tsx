/*
 * Shows a phone number as plain text or, when `clickToCallEnabled` is set, as a link that dials
 * it. The setting is read at each render, and a press goes through `call` to the platform's link
 * opener.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { messageOf } from '../../core/outsideData';
import { openLink } from '../../platform/links';
import { Theme } from '../../theme/Theme';
import { TextLink } from '../../ui/text/TextLink';

interface PhoneTextProps {
  phone: string;
  style?: StyleProp<TextStyle>;
}

/** A phone number, which can be called where the restaurant wants that. */
export function PhoneText({ phone, style }: PhoneTextProps) {
  if (!phone) return null;
  if (!AppConfigService.getInstance().clickToCallEnabled) return <Text style={style}>{phone}</Text>;
  return (
    <TextLink onPress={() => call(phone)} style={[style, styles.link]}>
      {phone}
    </TextLink>
  );
}

/**
 * Failures end here in the log, since nobody awaits the promise that the press handler returns.
 */
async function call(phone: string): Promise<void> {
  try {
    // The shown text keeps its punctuation; only the link is reduced to digits, so `56-78` gives
    // `tel:5678`.
    await openLink(`tel:${phone.replace(/\D/g, '')}`);
  } catch (error) {
    console.error('on phone press error', messageOf(error));
  }
}

const styles = StyleSheet.create({
  link: { paddingVertical: Theme.sizes.smallPadding },
});
