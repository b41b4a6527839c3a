/*
 * Lists the requirements for a new password and ticks those that the typed text meets, anew on
 * each render. The rows slide in one after another and leave the same way when the step does. The
 * texts come from the dictionary and the verdicts from the rules, matched by position alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { ownInk } from '../ownInk';
import { metRequirements } from './passwordRules';
import { Rising } from './Rising';

/** In ms: when the first one comes, and how long after it the next. */
const ENTRANCE = 500;
/**
 * Three rows start at 500, 650 and 800 ms. On leaving they start at 0, 150 and 300, within the 400
 * ms after which the step is replaced.
 */
const STEP = 150;

interface PasswordRequirementsProps {
  password: string;
  isLeaving: boolean;
}

/** Ticks off what the password has already. */
export function PasswordRequirements({ password, isLeaving }: PasswordRequirementsProps) {
  const { passwordRequirements, requirementState } = Theme.dictionary.cabinet;
  // The words that a screen reader gets in place of the icon, the one for a met requirement first.
  const [met, unmet] = requirementState;
  // "Abcd1" gives true, true, false. The dictionary's texts must keep this order; a text without a
  // verdict would show as unmet.
  const state = metRequirements(password);
  const ink = { ...fonts.description, ...ownInk() };
  return (
    <View style={styles.list}>
      {passwordRequirements.map((text, index) => (
        <Rising
          key={text}
          from={200}
          delay={(isLeaving ? 0 : ENTRANCE) + index * STEP}
          isLeaving={isLeaving}
          fades
        >
          <View style={[styles.row, !state[index] && styles.unmet]}>
            <View role="img" accessibilityLabel={state[index] ? met : unmet}>
              <Icon
                name={state[index] ? 'checkbox-marked-circle-outline' : 'checkbox-blank-circle-outline'}
                type="community"
                size={20}
                color={state[index] ? colors.success : String(ink.color)}
              />
            </View>
            <Text style={ink}>{text}</Text>
          </View>
        </Rising>
      ))}
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

/**
 * The dimming sits on the inner row because Rising sets the opacity of its own view; the two
 * multiply while a row fades in.
 */
const styles = StyleSheet.create({
  list: { gap: sizes.halfPadding },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  unmet: { opacity: 0.7 },
});
