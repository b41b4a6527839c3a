import { View } from 'react-native';
import { useKeyboardHeight } from '../../platform/useKeyboardHeight';

/** As high as what the on-screen keyboard covers. */
export const KeyboardSpacer = () => <View style={{ height: useKeyboardHeight() }} />;
