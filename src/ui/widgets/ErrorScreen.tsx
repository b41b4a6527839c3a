import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { alert } from '../../platform/alert';
import { useNativeDriver } from '../../platform/animation';
import { dropSession } from '../../store/application/thunks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { RaisedButton } from '../buttons/RaisedButton';
import { HIDDEN_SCALE, popIn } from '../popIn';
import { ErrorTitle } from './ErrorTitle';

interface ErrorScreenProps {
  message: string;
  onButtonPress: () => void;
  buttonText?: string;
  title?: string;
  icon?: string;
  /** Also offers to forget the guest's data, for when nothing else helps. */
  sosButton?: boolean;
}

/** Stands in place of a screen's content that could not be loaded. */
export function ErrorScreen({
  message,
  onButtonPress,
  buttonText,
  title,
  icon,
  sosButton,
}: ErrorScreenProps) {
  const dispatch = useAppDispatch();
  const screenWidth = useAppSelector((state) => state.deviceInfo.screen.width);
  const [messageShift] = useState(() => new Animated.Value(screenWidth));
  const [buttonsScale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  useEffect(() => {
    const entrance = Animated.parallel([
      Animated.timing(messageShift, { toValue: 0, delay: 800, useNativeDriver }),
      popIn(buttonsScale, 1000),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [messageShift, buttonsScale]);

  const { basic, cabinet } = Theme.dictionary;
  const askForReset = () =>
    alert(basic.alert, cabinet.resetWarning, [
      { text: basic.cancel, style: 'cancel' },
      { text: cabinet.reset, style: 'destructive', onPress: () => dispatch(dropSession()) },
    ]);

  return (
    <View style={styles.screen}>
      <ErrorTitle title={title} icon={icon} />
      <Animated.Text style={[styles.message, { transform: [{ translateX: messageShift }] }]}>
        {message}
      </Animated.Text>
      <Animated.View style={{ transform: [{ scale: buttonsScale }] }}>
        <RaisedButton label={buttonText ?? basic.refresh} onPress={onButtonPress} />
        {sosButton && (
          <RaisedButton
            flat
            label={cabinet.resetLabel}
            backgroundColor={Theme.colors.error}
            onPress={askForReset}
            style={styles.reset}
          />
        )}
      </Animated.View>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  screen: {
    // Keeps its height where there is less room, so that whoever shows it can let it scroll.
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: sizes.padding,
    // The message waits beside the screen.
    overflow: 'hidden',
  },
  message: { ...fonts.description, textAlign: 'center', marginBottom: 3 * sizes.padding },
  reset: { marginTop: 3 * sizes.padding },
});
