import { useRef, useSyncExternalStore } from 'react';
import { Modal, ScrollView, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { AlertHostProps } from './alert';
import { type AlertButton, type AlertOptions, dialogButtons } from './alertButtons';
import { Pressable, usePress } from './Pressable';

interface Dialog {
  /** Makes each dialog a new one to React, so that each takes the focus and gives it back. */
  key: number;
  title: string;
  message: string;
  buttons: readonly AlertButton[];
  options: AlertOptions;
}

/** Dialogs in the order of their calls. The first one shows. */
let waiting: readonly Dialog[] = [];
let lastKey = 0;
const hosts = new Set<() => void>();

function setWaiting(dialogs: readonly Dialog[]): void {
  waiting = dialogs;
  for (const redraw of hosts) redraw();
}

function subscribe(redraw: () => void): () => void {
  hosts.add(redraw);
  return () => hosts.delete(redraw);
}

export function alert(
  title: string,
  message = '',
  buttons?: readonly AlertButton[],
  options: AlertOptions = {},
): void {
  setWaiting([...waiting, { key: ++lastKey, title, message, buttons: dialogButtons(buttons), options }]);
}

/** Draws the dialogs over everything else. The application has one, beside its routers. */
export function AlertHost({ dark = false }: AlertHostProps): React.ReactNode {
  const dialog = useSyncExternalStore(subscribe, () => waiting[0]);
  return dialog && <AlertDialog key={dialog.key} dialog={dialog} colors={dark ? night : day} />;
}

interface AlertDialogProps {
  dialog: Dialog;
  colors: typeof day;
}

function AlertDialog({ dialog, colors }: AlertDialogProps) {
  const { title, message, buttons, options } = dialog;
  const mainButton = useRef<View>(null);
  const main = buttonForEnter(buttons);
  const inRow = buttons.length === 2 && buttons.every((button) => button.text.length <= ROW_LABEL);

  const close = (answer?: () => void) => {
    setWaiting(waiting.filter((other) => other !== dialog));
    answer?.();
  };
  const leave = () => {
    const cancel = buttons.find((button) => button.style === 'cancel');
    if (options.cancelable) close(options.onDismiss);
    else if (cancel) close(cancel.onPress);
  };

  const leaveByHand = usePress(() => options.cancelable && leave());

  return (
    <Modal transparent onShow={() => mainButton.current?.focus()} onRequestClose={leave}>
      <View style={styles.screen}>
        <View style={[styles.backdrop, styles.appear]} {...onClick(leaveByHand)} />
        <View
          role="alertdialog"
          aria-modal
          aria-label={title || message}
          style={[styles.card, styles.grow, { backgroundColor: colors.card }]}
        >
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
            {title !== '' && <Text style={[styles.title, { color: colors.text }]}>{title}</Text>}
            {message !== '' && <Text style={[styles.message, { color: colors.text }]}>{message}</Text>}
          </ScrollView>
          <View style={inRow && styles.row}>
            {buttons.map((button, index) => (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons of a dialog never change
                key={index}
                ref={button === main ? mainButton : null}
                role="button"
                onPress={() => close(button.onPress)}
                style={({ pressed }) => [
                  styles.button,
                  inRow && styles.half,
                  inRow && index > 0 && styles.secondHalf,
                  { borderColor: colors.line, outlineColor: colors.text },
                  pressed && { backgroundColor: colors.line },
                ]}
              >
                <Text
                  style={[
                    styles.label,
                    // Not in the client's own colour: a red one would say the same as a warning.
                    { color: button.style === 'destructive' ? colors.destructive : colors.text },
                    button === main && styles.mainLabel,
                  ]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
}

/** The button that holds the focus at first. Never one that destroys: Enter is pressed too easily. */
function buttonForEnter(buttons: readonly AlertButton[]): AlertButton | undefined {
  return (
    buttons.find((button) => (button.style ?? 'default') === 'default') ??
    buttons.find((button) => button.style === 'cancel')
  );
}

/** Longest label, in letters, that fits into half of the card. */
const ROW_LABEL = 13;

const day = { card: '#ffffff', text: '#1c1c1e', line: '#e2e2e6', destructive: '#c9211a' };
const night = { card: '#2c2c2e', text: '#ffffff', line: '#48484a', destructive: '#ff6961' };

/** For a plain view: unlike a button it can't take the focus. The phone's types don't know the event. */
const onClick = (handler: ReturnType<typeof usePress>): object => ({ onClick: handler });

/** The browser toolkit's own animation styles, which the phone's types don't know either. */
const appear = (from: object): ViewStyle =>
  ({
    animationDuration: '160ms',
    animationTimingFunction: 'ease-out',
    animationKeyframes: { from: { opacity: 0, ...from } },
  }) as ViewStyle;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  appear: appear({}),
  grow: appear({ transform: 'scale(1.08)' }),
  card: {
    width: '100%',
    maxWidth: 300,
    maxHeight: '100%',
    borderRadius: 16,
    overflow: 'hidden',
    boxShadow: '0 12px 40px rgba(0, 0, 0, 0.25)',
  },
  texts: { flexGrow: 0 },
  textsContent: { paddingHorizontal: 20, paddingVertical: 22, gap: 6 },
  title: { fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  message: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  row: { flexDirection: 'row' },
  button: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    justifyContent: 'center',
    outlineOffset: -4,
  },
  half: { flex: 1 },
  secondHalf: { borderLeftWidth: 1 },
  label: { fontSize: 16, lineHeight: 21, textAlign: 'center' },
  mainLabel: { fontWeight: '600' },
});
