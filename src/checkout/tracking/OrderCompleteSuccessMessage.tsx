import { StyleSheet, Text } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { stateOfOrder } from '../placing/selectors';
import { successMessage } from './successMessage';

export function OrderCompleteSuccessMessage() {
  const message = useAppSelector((state) => successMessage(stateOfOrder(state)));
  return message ? <Text style={styles.message}>{message}</Text> : null;
}

const { fonts } = Theme;

const styles = StyleSheet.create({
  message: { ...fonts.caption, fontSize: 14, fontWeight: '700', color: fonts.title.color },
});
