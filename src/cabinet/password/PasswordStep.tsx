/*
 * Shows one question of the password change: a heading, the field, perhaps the requirements, and
 * the buttons. The parent owns the text and decides through complain whether it will do. An
 * accepted text or the back button makes the parts slide away, and the parent is told 400 ms
 * later. From that moment the step takes no more input, and the parent is expected to replace it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInputProps, View } from 'react-native';
import { useWindowSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { RaisedButton } from '../../ui/buttons/RaisedButton';
import { ownInk } from '../ownInk';
import { PasswordField } from './PasswordField';
import { PasswordRequirements } from './PasswordRequirements';
import { Rising } from './Rising';

/** In ms, from one part's coming in to the next one's. */
const PART_STEP = 120;
/** In ms, until the next step takes this one's place. */
const LEAVING = 400;

/** In points: with the keyboard, there is little room left. */
const LOW_WINDOW = 640;

interface PasswordStepProps {
  /**
   * Both the heading and the field's accessibility label.
   */
  label: string;
  description?: string;
  password: string;
  onPasswordChange: (password: string) => void;
  buttonText: string;
  /**
   * Turns off just the button. The return key still asks complain.
   */
  isButtonDisabled?: boolean;
  returnKeyType: TextInputProps['returnKeyType'];
  withRequirements?: boolean;
  /** Says what is wrong with the password. */
  complain: (password: string) => string | undefined;
  /** Called when the step has left. */
  onDone: () => void;
  /**
   * Called after the step has left, like onDone. Without it there is no back button.
   */
  onBack?: () => void;
}

/** Asks for a password. */
export function PasswordStep({
  label,
  description,
  password,
  onPasswordChange,
  buttonText,
  isButtonDisabled,
  returnKeyType,
  withRequirements = false,
  complain,
  onDone,
  onBack,
}: PasswordStepProps) {
  const { height } = useWindowSize();
  const [error, setError] = useState<string>();
  const [isLeaving, setIsLeaving] = useState(false);
  // A ref and not state, because it has to be seen at once: the return key and a press may come
  // before the next render.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The parent must not be called by a step that is gone. The id is read at unmounting, as there
  // is none yet when the effect runs.
  useEffect(() => () => clearTimeout(leaving.current), []);

  // The first call wins, be it forward or back. The ref isn't reset afterwards, so a step leaves
  // once, and the next one needs a new instance.
  const leaveFor = (next: () => void) => {
    if (leaving.current !== undefined) return;
    leaving.current = setTimeout(next, LEAVING);
    setIsLeaving(true);
  };
  // Passing undefined from complain is what lets the guest on. A complaint leaves the step in
  // place, with the text as it was.
  const goOn = () => {
    const complaint = complain(password);
    if (complaint === undefined) leaveFor(onDone);
    else setError(complaint);
  };
  const change = (text: string) => {
    // Text typed while the step slides away is dropped. Otherwise the parent could go on with a
    // password other than the one that complain has just accepted.
    if (leaving.current !== undefined) return;
    setError(undefined);
    onPasswordChange(text);
  };

  // The heading comes at 0 ms, the field at 120 and the buttons at 240. On leaving, the heading
  // and field go up by a window's height, while the buttons return below.
  return (
    <View style={[styles.step, height < LOW_WINDOW && styles.tightStep]}>
      <Rising from={height} isLeaving={isLeaving} to={-height} style={styles.texts}>
        <Text role="heading" style={[styles.label, ownInk()]}>
          {label}
        </Text>
        {description && <Text style={[styles.description, ownInk()]}>{description}</Text>}
      </Rising>
      <Rising from={height} delay={PART_STEP} isLeaving={isLeaving} to={-height}>
        <PasswordField
          label={label}
          value={password}
          onChangeText={change}
          onSubmitEditing={goOn}
          returnKeyType={returnKeyType}
        />
        <View style={styles.errorLine}>
          {error && (
            <Text role="alert" style={styles.error}>
              {error}
            </Text>
          )}
        </View>
      </Rising>
      {withRequirements && <PasswordRequirements password={password} isLeaving={isLeaving} />}
      <Rising from={height} delay={2 * PART_STEP} isLeaving={isLeaving} style={styles.buttons}>
        {onBack && (
          <IconButton
            iconName="md-arrow-back"
            iconSize={24}
            iconColor={uiColors.button}
            scale={1}
            containerSize={44}
            accessibilityLabel={Theme.dictionary.basic.goBack}
            onPress={() => leaveFor(onBack)}
          />
        )}
        <RaisedButton label={buttonText} disabled={isButtonDisabled} onPress={goOn} style={styles.button} />
      </Rising>
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

/**
 * errorLine keeps its 20 points when empty, so a complaint doesn't push down what is under it.
 */
const styles = StyleSheet.create({
  step: { alignItems: 'center', gap: sizes.padding },
  tightStep: { gap: sizes.halfPadding },
  texts: { gap: sizes.halfPadding, maxWidth: 400 },
  label: { ...fonts.title, textAlign: 'center' },
  description: { ...fonts.description, textAlign: 'center' },
  errorLine: { height: 20, justifyContent: 'flex-end' },
  error: { ...fonts.error, textAlign: 'center' },
  buttons: { width: 250, flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  button: { flex: 1 },
});
