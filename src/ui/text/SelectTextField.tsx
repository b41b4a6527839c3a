import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { screenSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { ModalBottomSheet } from '../sheets/ModalBottomSheet';
import type { Suggestion } from './SuggestTextField';
import { TextField } from './TextField';

interface SelectTextFieldProps<Item extends Suggestion> {
  label?: string;
  selectedItem?: Item;
  selectItems: readonly Item[];
  required?: boolean;
  disabled?: boolean;
  onItemSelect?: (item: Item) => void;
}

/** Looks like a text field; a press opens a list to choose from. */
export function SelectTextField<Item extends Suggestion>({
  label = '',
  selectedItem,
  selectItems,
  required,
  disabled,
  onItemSelect,
}: SelectTextFieldProps<Item>) {
  const [isOpen, setIsOpen] = useState(false);
  const select = (item: Item) => {
    setIsOpen(false);
    onItemSelect?.(item);
  };
  return (
    <>
      <View>
        <View pointerEvents="none" aria-hidden>
          <TextField
            label={label}
            value={selectedItem?.value}
            required={required}
            disabled={disabled}
            readOnly
            rightIcon={isOpen ? 'caret-down' : 'caret-up'}
          />
        </View>
        {/* Over the field: within a button there would be no room for one. */}
        <Pressable
          role="button"
          accessibilityLabel={[label, selectedItem?.value].filter(Boolean).join(': ')}
          disabled={disabled}
          onPress={() => setIsOpen(true)}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <ModalBottomSheet
        isVisible={isOpen}
        closeModal={() => setIsOpen(false)}
        title={label}
        showCloseButton
        swipeFix={false}
      >
        <ScrollView style={{ maxHeight: 0.6 * screenSize().height }} contentContainerStyle={styles.list}>
          {selectItems.map((item) => (
            <PressSurface key={item.key} onPress={() => select(item)} hitSlop={0} style={styles.row}>
              <Text numberOfLines={1} style={Theme.fonts.title}>
                {item.value}
              </Text>
            </PressSurface>
          ))}
        </ScrollView>
      </ModalBottomSheet>
    </>
  );
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  list: { paddingBottom: 3 * sizes.padding },
  row: {
    height: 40,
    justifyContent: 'center',
    marginLeft: sizes.padding,
    borderBottomWidth: 1,
    borderColor: uiColors.divider,
  },
});
