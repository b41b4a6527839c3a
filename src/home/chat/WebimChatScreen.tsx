import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { Icon } from '../../ui/widgets/Icon';
import { Loader } from '../../ui/widgets/Loader';
import { ChatView } from './ChatView';
import { webimAccountNameSelector } from './selectors';
import { changeChatFocusState, webimInit } from './thunks';

/** The chat with the operators of the restaurant that the guest is at. */
export function WebimChatScreen() {
  const dispatch = useAppDispatch();
  const accountName = useAppSelector(webimAccountNameSelector);
  const isFocused = useIsFocused();
  useEffect(() => {
    dispatch(changeChatFocusState(isFocused));
  }, [dispatch, isFocused]);
  // Another restaurant's chat begins anew.
  return (
    <View style={styles.screen}>{accountName && <Chat key={accountName} accountName={accountName} />}</View>
  );
}

function Chat({ accountName }: { accountName: string }) {
  const dispatch = useAppDispatch();
  const [isStarted, setIsStarted] = useState(false);
  const status = useAppSelector(({ webim }) => webim.connectionStatus);
  // A guest who signs out takes his chat with him.
  const isForgotten = useAppSelector(({ webim }) => webim.accountName === undefined);
  const start = () => {
    setIsStarted(true);
    dispatch(webimInit(accountName));
    dispatch(changeChatFocusState(true));
  };

  if (!isStarted || isForgotten) return <StartView onStart={start} />;
  if (status === 'LOADING') return <Loader size="small" />;
  if (status === 'FAILED') return <WebimChatError onRetryPress={() => dispatch(webimInit(accountName))} />;
  return <ChatView />;
}

/** Nobody is bothered before the guest has something to ask. */
function StartView({ onStart }: { onStart: () => void }) {
  const { emptyChatMessage, startChatButton } = AppConfigService.getInstance().webimConfig;
  return (
    <View style={styles.start}>
      <View style={styles.invitation}>
        <Icon name="chatbubbles-outline" size={140} color={colors.onBackground} style={styles.icon} />
        <Text style={styles.message}>{emptyChatMessage}</Text>
      </View>
      <DefaultButton label={startChatButton} onPress={onStart} style={styles.button} />
    </View>
  );
}

function WebimChatError({ onRetryPress }: { onRetryPress: () => void }) {
  const { auth, chat } = Theme.dictionary;
  return (
    <ErrorScreen
      title={chat.errorTitle}
      message={chat.loadError}
      buttonText={auth.retry}
      onButtonPress={onRetryPress}
    />
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  start: { flex: 1, alignItems: 'center', padding: sizes.padding, paddingBottom: 2 * sizes.padding },
  invitation: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: sizes.padding },
  icon: { opacity: 0.25 },
  message: { ...fonts.description, maxWidth: 400, textAlign: 'center' },
  button: { width: 250 },
});
