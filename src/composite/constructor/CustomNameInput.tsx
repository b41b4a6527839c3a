import { StyleSheet, TextInput, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { SheetModal } from '../../ui/sheets/SheetModal';
import { browserInput } from '../../ui/text/browserInput';

interface CustomNameInputProps {
  isShowInput: boolean;
  name: string;
  isNameValid: boolean;
  onChange: (name: string) => void;
  /** The keyboard's return key, which takes any name. */
  onSubmitEditing: () => void;
  onCompletePress: () => void;
  onClose: () => void;
}

/** Asks what the guest calls his dish. */
export function CustomNameInput({
  isShowInput,
  name,
  isNameValid,
  onChange,
  onSubmitEditing,
  onCompletePress,
  onClose,
}: CustomNameInputProps) {
  const { basic, product } = Theme.dictionary;
  return (
    <SheetModal
      isVisible={isShowInput}
      backdropOpacity={0.5}
      onBackdropPress={onClose}
      onBackPress={onClose}
      avoidKeyboard
      panelStyle={styles.panel}
    >
      <View style={styles.row}>
        <TextInput
          autoFocus
          value={name}
          onChangeText={onChange}
          onSubmitEditing={onSubmitEditing}
          accessibilityLabel={product.giveTheName}
          placeholder={product.enterCustomName}
          placeholderTextColor={getHexOpacity(uiColors.onCard, 35)}
          autoCorrect={false}
          autoComplete="off"
          returnKeyType="send"
          keyboardAppearance={lightTheme ? 'light' : 'dark'}
          selectionColor={uiColors.button}
          style={styles.input}
        />
        <IconButton
          iconName="ios-send"
          disabled={!isNameValid}
          accessibilityLabel={basic.send}
          onPress={onCompletePress}
        />
      </View>
    </SheetModal>
  );
}

const { fonts, lightTheme, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  panel: { backgroundColor: uiColors.card, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: sizes.padding },
  // A browser gives a field a width of its own, which a row doesn't make smaller by itself.
  input: { ...fonts.title, flex: 1, minWidth: 0, height: '100%', ...browserInput },
});
