import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from './Icon';

interface InfoProps {
  message: string;
  successButtonName?: string;
  onSuccessPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  iconColor?: string;
}

/** A notice in the client's colour that the guest answers. */
export function Info({
  message,
  successButtonName = Theme.dictionary.basic.understood,
  onSuccessPress,
  style,
  textStyle,
  buttonTextStyle,
  iconColor = colors.onPrimary,
}: InfoProps) {
  return (
    <View style={[styles.card, style]}>
      <View style={styles.row}>
        <Icon name="ios-information-circle-outline" color={iconColor} style={styles.icon} />
        <Text style={[styles.message, textStyle]}>{message}</Text>
      </View>
      <View style={styles.buttonRow}>
        <PressSurface onPress={onSuccessPress} style={styles.button}>
          <Text style={[styles.buttonText, buttonTextStyle]}>{successButtonName}</Text>
        </PressSurface>
      </View>
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.primary,
    paddingHorizontal: sizes.padding,
    paddingVertical: sizes.padding / 2,
    borderRadius: 12,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: sizes.padding / 2 },
  message: { ...fonts.description, flex: 1, fontSize: 14, color: colors.onPrimary, opacity: 0.87 },
  buttonRow: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: { margin: sizes.padding / 2 },
  buttonText: { ...fonts.description, fontWeight: '700', color: colors.onPrimary, opacity: 0.87 },
});
