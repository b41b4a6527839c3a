import { memo } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { getStringFromMilliseconds } from '../../theme/dateText';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { Image } from '../../ui/widgets/Image';
import type { ChatMessage } from './types';

interface ChatBubbleProps {
  message: ChatMessage;
  /** The guest has written it. */
  isOwn: boolean;
}

/** A message of the guest's or an operator's, or a notice of the chat's own. */
export const ChatBubble = memo(function ChatBubble({ message, isOwn }: ChatBubbleProps) {
  if (message.system) {
    return (
      <View style={styles.notice}>
        <Text style={styles.noticeText}>{message.text}</Text>
      </View>
    );
  }
  return isOwn ? <GuestBubble message={message} /> : <OperatorBubble message={message} />;
});

type BubbleProps = Pick<ChatBubbleProps, 'message'>;

const OperatorBubble = ({ message }: BubbleProps) => (
  <View style={styles.operatorRow}>
    <Avatar {...message.user} />
    <View style={styles.operatorColumn}>
      <Text style={styles.name}>{message.user.name}</Text>
      <View style={[styles.bubble, styles.operator]}>
        <Content message={message} color={uiColors.onCard} />
        <View style={styles.marks}>
          <Time message={message} color={uiColors.onCard} />
          {message.edited && <Edited color={uiColors.onCard} />}
        </View>
      </View>
    </View>
  </View>
);

const GuestBubble = ({ message }: BubbleProps) => (
  <View style={[styles.bubble, styles.guest]}>
    <Content message={message} color={OWN_TEXT} />
    <View style={styles.marks}>
      {message.edited && <Edited color={OWN_TEXT} />}
      {message.pending ? (
        <ActivityIndicator size="small" color={OWN_TEXT} style={styles.pending} />
      ) : (
        <Icon
          name={message.received ? 'checkmark-done-sharp' : 'checkmark-sharp'}
          size={15}
          color={OWN_TEXT}
        />
      )}
      <Time message={message} color={OWN_TEXT} />
    </View>
  </View>
);

interface ContentProps extends BubbleProps {
  color: string;
}

const Content = ({ message: { image, quickReplies, text }, color }: ContentProps) => (
  <>
    {quickReplies?.values.map(({ messageId, title, value }) => (
      <View key={messageId} style={[styles.quote, { borderColor: color }]}>
        <Text style={[styles.quoteName, { color }]}>{title}</Text>
        <Text numberOfLines={3} style={[styles.quoteText, { color }]}>
          {value}
        </Text>
      </View>
    ))}
    {!!image && (
      <View accessible role="img" accessibilityLabel={Theme.dictionary.chat.picture}>
        <Image source={{ uri: image }} index={0} borderRadius={8} style={styles.picture} />
      </View>
    )}
    {!!text && <Text style={[styles.text, { color }]}>{text}</Text>}
  </>
);

const Time = ({ message, color }: ContentProps) => (
  <Text style={[styles.small, { color }]}>{getStringFromMilliseconds(message.createdAt, 'HH:mm')}</Text>
);

const Edited = ({ color }: { color: string }) => (
  <Text style={[styles.small, { color }]}>{Theme.dictionary.chat.edited}</Text>
);

/** The sender's picture, or the first letter of his name. */
const Avatar = ({ avatar, name }: ChatMessage['user']) => (
  <View aria-hidden style={styles.avatar}>
    {avatar ? (
      <Image source={{ uri: avatar }} style={styles.face} />
    ) : (
      <Text style={styles.letter}>{name.slice(0, 1).toUpperCase()}</Text>
    )}
  </View>
);

const { colors, fonts, sizes, uiColors } = Theme;

/** In every design. */
const OWN = '#0084ff';
const OWN_TEXT = 'white';

const AVATAR = 28;

const styles = StyleSheet.create({
  notice: {
    alignSelf: 'center',
    paddingVertical: sizes.smallPadding,
    paddingHorizontal: sizes.padding,
    borderRadius: 12,
    backgroundColor: getHexOpacity(uiColors.button, 5),
  },
  noticeText: { ...fonts.caption, fontSize: 12, textAlign: 'center' },
  operatorRow: { flexDirection: 'row', alignItems: 'flex-end', gap: sizes.halfPadding, maxWidth: '85%' },
  operatorColumn: { flexShrink: 1, alignItems: 'flex-start', gap: 2 },
  name: { ...fonts.caption, marginLeft: sizes.halfPadding, opacity: 0.5 },
  bubble: { gap: sizes.smallPadding, padding: sizes.halfPadding, paddingHorizontal: 12, borderRadius: 15 },
  // An address without a place to break it at would go on beyond the screen.
  operator: { maxWidth: '100%', borderBottomLeftRadius: 3, backgroundColor: uiColors.card },
  guest: { alignSelf: 'flex-end', maxWidth: '80%', borderBottomRightRadius: 3, backgroundColor: OWN },
  text: { ...fonts.description },
  marks: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: sizes.smallPadding },
  small: { ...fonts.caption, fontSize: 10, opacity: 0.7 },
  pending: { transform: [{ scale: 0.5 }], height: 15 },
  quote: { paddingLeft: sizes.halfPadding, borderLeftWidth: 2 },
  quoteName: { ...fonts.caption, fontWeight: 'bold' },
  quoteText: { ...fonts.caption, opacity: 0.8 },
  picture: { width: 200, height: 150 },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: AVATAR / 2,
    backgroundColor: colors.primary,
  },
  face: { width: AVATAR, height: AVATAR },
  letter: { ...fonts.caption, fontWeight: 'bold', color: colors.onPrimary },
});
