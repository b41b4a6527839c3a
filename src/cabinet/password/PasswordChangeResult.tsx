/*
 * Sends the password as soon as it is mounted, and shows a loader until the outcome is known. The
 * thunk leaves the outcome in the store, from where it is copied into local state: success shows a
 * message and closes the screen after a pause, failure shows the reason and a button to try again.
 * Unmounting drops the pending close and ignores a late answer, though the request itself isn't
 * called back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'react-redux';
import { resetChangePassError } from '../../auth/actions';
import { changeAuthPassword } from '../../auth/thunks';
import { apiStatus } from '../../auth/types';
import { dismissKeyboard } from '../../platform/keyboard';
import { useWindowSize } from '../../platform/screenSize';
import { useAppDispatch } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { getTimingAnimation } from '../../ui/animations';
import { RaisedButton } from '../../ui/buttons/RaisedButton';
import { Icon } from '../../ui/widgets/Icon';
import { Loader } from '../../ui/widgets/Loader';
import { ownInk } from '../ownInk';
import { Rising } from './Rising';

/** In ms: the guest reads that all went well. */
const READING = 1500;

interface PasswordChangeResultProps {
  password: string;
  confirmPassword: string;
  close: () => void;
  /** The guest wants to choose another password. */
  onRetry: () => void;
}

/** Sends the new password and tells what has come of it. */
export function PasswordChangeResult({
  password,
  confirmPassword,
  close,
  onRetry,
}: PasswordChangeResultProps) {
  const dispatch = useAppDispatch();
  // Reads the store at the moment the answer is in; a value selected during render would be the
  // one from before the request.
  const { getState } = useStore<RootState>();
  // undefined while waiting, null after success, otherwise the text of the failure.
  const [error, setError] = useState<string | null>();
  // As an effect event it may use the current props without being a dependency, so a new close
  // function from the parent doesn't send the password again.
  const send = useEffectEvent(() => {
    let closing: ReturnType<typeof setTimeout>;
    let isHere = true;
    dispatch(changeAuthPassword(password, confirmPassword)).then(() => {
      if (!isHere) return;
      const { cabinetChangePasswordErrorMessage: message, cabinetChangePasswordStatus } = getState().auth;
      const isChanged = cabinetChangePasswordStatus === apiStatus.SUCCESS;
      // With || an empty message also becomes the general text. Left as '', it would show a
      // failure with no words and no button.
      setError(isChanged ? null : message || Theme.dictionary.basic.unknownError);
      if (isChanged) closing = setTimeout(close, READING);
    });
    // Runs on a retry as well as on leaving, since both unmount this component. closing is still
    // undefined if no success came, and clearTimeout ignores that.
    return () => {
      isHere = false;
      clearTimeout(closing);
      dispatch(resetChangePassError());
    };
  });
  // Returns what send returns, so that React gets the cleanup.
  useEffect(() => send(), []);

  const [loaderScale] = useState(() => new Animated.Value(1));
  // null counts as done too, so this must not be a plain truth test.
  const isDone = error !== undefined;
  useEffect(() => {
    // The loader shrinks to nothing but stays mounted, which is why it is also hidden from screen
    // readers once done.
    if (isDone) getTimingAnimation(loaderScale, 0, true).start();
  }, [isDone, loaderScale]);
  return (
    <View style={styles.result}>
      <Animated.View aria-hidden={isDone} style={[styles.loader, { transform: [{ scale: loaderScale }] }]}>
        <Loader />
      </Animated.View>
      {isDone && <ResultMessage error={error} />}
      {error && <RaisedButton label={Theme.dictionary.basic.onceMore} onPress={onRetry} />}
    </View>
  );
}

function ResultMessage({ error }: { error: string | null }) {
  const { height } = useWindowSize();
  // Mounted with the outcome, so the keyboard stays open while the request runs and closes when
  // there is something to read.
  useEffect(dismissKeyboard, []);
  // The restaurant's own colour is for success alone; a failure keeps the error colour.
  const color = error === null ? (ownInk()?.color ?? fonts.bigTitle.color) : colors.error;
  return (
    <Rising from={height} style={styles.message}>
      <Icon
        name={error === null ? 'md-checkmark-circle-outline' : 'md-close-circle-outline'}
        size={28}
        color={String(color)}
      />
      <Text role="alert" style={[styles.text, { color }]}>
        {error ?? Theme.dictionary.cabinet.passwordChanged}
      </Text>
    </Rising>
  );
}

const { colors, fonts, sizes } = Theme;

/**
 * The loader lies over the box without taking room, so the message comes in centred. minHeight
 * holds a place for the loader while there is nothing else.
 */
const styles = StyleSheet.create({
  result: { minHeight: 100, alignItems: 'center', justifyContent: 'center', gap: sizes.padding },
  loader: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  message: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding, maxWidth: 400 },
  text: { ...fonts.bigTitle, fontSize: 20, flexShrink: 1 },
});
