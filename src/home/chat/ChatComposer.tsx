import { useRef, useState } from 'react';
import {
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  TextInput,
  type TextInputKeyPressEventData,
  View,
} from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { browserInput, growingInput } from '../../ui/text/browserInput';
import { Icon } from '../../ui/widgets/Icon';

interface ChatComposerProps {
  /** Answers whether the message has got through. */
  onSend: (text: string) => Promise<boolean>;
}

/** The field for the next message. One that doesn't get through comes back to it. */
export function ChatComposer({ onSend }: ChatComposerProps) {
  const [text, setText] = useState('');
  const latest = useRef('');
  /** What the field holds only because it didn't get through. */
  const returned = useRef('');
  const change = (value: string, unsent = '') => {
    latest.current = value;
    returned.current = unsent;
    setText(value);
  };
  const send = async () => {
    const message = latest.current.trim();
    if (!message) return;
    change('');
    if (await onSend(message)) return;
    // The guest may be writing something else by then.
    if (latest.current !== returned.current) return;
    const unsent = [returned.current, message].filter(Boolean).join('\n');
    change(unsent, unsent);
  };
  const sendByKey = (event: NativeSyntheticEvent<TextInputKeyPressEventData>) => {
    const { key, shiftKey } = event.nativeEvent as TextInputKeyPressEventData & { shiftKey?: boolean };
    if (key !== 'Enter' || shiftKey) return;
    event.preventDefault();
    send();
  };

  const { placeholder, send: sendName } = Theme.dictionary.chat;
  return (
    <View style={styles.bar}>
      <TextInput
        multiline
        numberOfLines={1}
        value={text}
        onChangeText={(value) => change(value)}
        // A phone's key begins another line.
        onKeyPress={Platform.OS === 'web' ? sendByKey : undefined}
        placeholder={placeholder}
        placeholderTextColor={getHexOpacity(uiColors.onCard, 30)}
        accessibilityLabel={placeholder}
        style={styles.input}
      />
      <PressSurface
        onPress={text.trim() ? send : undefined}
        hitSlop={0}
        accessibilityLabel={sendName}
        style={[styles.send, !text.trim() && styles.nothingToSend]}
      >
        <Icon name="send" size={20} color={uiColors.button} />
      </PressSurface>
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderTopWidth: 1,
    borderColor: uiColors.divider,
    backgroundColor: uiColors.card,
  },
  input: {
    ...fonts.description,
    flex: 1,
    minHeight: 48,
    maxHeight: 120,
    paddingVertical: 14,
    paddingHorizontal: sizes.padding,
    // Safari enlarges the page for smaller letters, and leaves it so.
    fontSize: Platform.OS === 'web' ? 16 : 13,
    color: uiColors.onCard,
    ...browserInput,
    ...growingInput,
  },
  send: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  nothingToSend: { opacity: 0.3 },
});
