import { StyleSheet } from 'react-native';
import { BUTTON_HEIGHT } from '../ui/buttons/buttonStyles';

/** The start screen's buttons are of one size, whatever their kind. */
export const buttonStyles = StyleSheet.create({
  box: { height: BUTTON_HEIGHT },
  label: { fontSize: 16 },
  mainLabel: { fontSize: 16, fontWeight: '600' },
});
