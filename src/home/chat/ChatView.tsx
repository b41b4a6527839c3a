import { useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { AboveKeyboard } from '../../ui/text/AboveKeyboard';
import { ChatBubble } from './ChatBubble';
import { ChatComposer } from './ChatComposer';
import { GUEST } from './chatMessage';
import { TypingIndicator } from './TypingIndicator';
import { webimSendMessage } from './thunks';

/** In points. A guest who has scrolled further up is reading there. */
const AT_THE_END = 120;

/** The messages in the order of time, and the field for the next one. */
export function ChatView() {
  const dispatch = useAppDispatch();
  const messages = useAppSelector(({ webim }) => webim.chatMessages);
  const isTyping = useAppSelector(({ webim }) => webim.isTyping);
  const list = useRef<ScrollView>(null);
  const isAtEnd = useRef(true);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    isAtEnd.current = contentSize.height - contentOffset.y - layoutMeasurement.height < AT_THE_END;
  };
  const showEnd = () => {
    if (isAtEnd.current) list.current?.scrollToEnd({ animated: false });
  };
  return (
    <AboveKeyboard>
      <ScrollView
        ref={list}
        onScroll={follow}
        scrollEventThrottle={100}
        onLayout={showEnd}
        onContentSizeChange={showEnd}
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <View role="log" aria-live="polite" style={styles.messages}>
          {[...messages].reverse().map((message) => (
            <ChatBubble key={message._id} message={message} isOwn={message.user._id === GUEST} />
          ))}
        </View>
        {isTyping && <TypingIndicator />}
      </ScrollView>
      <ChatComposer
        onSend={(text) => {
          isAtEnd.current = true;
          return dispatch(webimSendMessage(text));
        }}
      />
    </AboveKeyboard>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  list: { flex: 1 },
  // What there is of a short chat stands by the field.
  content: { flexGrow: 1, justifyContent: 'flex-end', padding: sizes.padding, gap: sizes.halfPadding },
  messages: { gap: sizes.halfPadding },
});
