import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { logError } from '../../core/logging';
import { openLink } from '../../platform/links';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { hideCartMessage } from '../actions';
import { cartHiddenMessagesSelector, cartOrdinaryMessagesSelector } from '../selectors';
import { type ClientState, MessageType } from '../types';
import { messageCard } from './Message';
import { extractLink, messageLines } from './messageTexts';

/** What the server has to say about the cart, except for what the guest has put away. */
export function CartMessage() {
  const messages = useAppSelector(cartOrdinaryMessagesSelector);
  const hidden = useAppSelector(cartHiddenMessagesSelector);
  const shown = messages.filter(({ Text: text }) => !hidden.includes(text) && messageLines(text).length > 0);
  if (shown.length === 0) return null;
  return (
    <View style={styles.block}>
      {shown.map((message, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the server may say the same twice
        <MessageCard key={index} message={message} />
      ))}
    </View>
  );
}

function MessageCard({ message }: { message: NonNullable<ClientState['MessagesV2']>[number] }) {
  const { Type: type, Text: text } = message;
  const dispatch = useAppDispatch();
  const { cartMessageTextColor, disableCartMessageRedirect } = AppConfigService.getInstance();
  const isOfOffer = type >= MessageType.DefaultCustom;
  const offerColors = isOfOffer ? Injector.get(ViewSettingsService).theme : undefined;
  const color = isOfOffer ? offerColors?.OfferCartMessageTextColor : cartMessageTextColor;
  const backgroundColor = offerColors?.OfferCartMessageTextBackgroundColor;

  const link = extractLink(text);
  let press: (() => void) | undefined;
  if (disableCartMessageRedirect) press = () => dispatch(hideCartMessage(text));
  else if (link) press = () => openMessageLink(link);
  return (
    <PressSurface
      onPress={press}
      hitSlop={0}
      style={[messageCard, backgroundColor ? { backgroundColor } : null]}
    >
      {messageLines(text).map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a text never change places
        <Text key={index} style={[styles.line, color ? { color } : null]}>
          {line}
        </Text>
      ))}
    </PressSurface>
  );
}

/** Some restaurants' own pages know no encryption. */
const openMessageLink = (link: string) =>
  openLink(link)
    .catch(() => openLink(link.replace('https', 'http')))
    .catch(() => logError(`messagePressHandler openLink error: ${link}`));

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  block: { gap: sizes.halfPadding },
  line: { ...fonts.description, color: uiColors.onCard },
});
