import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { alert } from '../../platform/alert';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { keyboardDismissMode } from '../../ui/forms/keyboardDismissal';
import { TextFieldScrollView } from '../../ui/text/TextFieldScrollView';
import { Icon } from '../../ui/widgets/Icon';
import { deliveryAddressFormStyles } from './deliveryAddressFormStyles';

/** What a field needs so that the page can lift it above the keyboard. */
export interface FieldPlace {
  rootRef: RefObject<View | null>;
  onFocus: (y?: number) => void;
}

interface AddressFormPageProps {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  onClose: () => void;
  /** Nothing is missing. */
  canSave: boolean;
  /** Closes the page, unless it throws. */
  onSave: () => void;
  children: (place: FieldPlace) => ReactNode;
}

/** A form in a modal screen: its title with the way out, the fields, and the button that saves them. */
export function AddressFormPage({
  title,
  titleStyle,
  onClose,
  canSave,
  onSave,
  children,
}: AddressFormPageProps) {
  const [avoidHeight, setAvoidHeight] = useState(0);
  const rootRef = useRef<View>(null);
  const isSaved = useRef(false);
  const { address, basic } = Theme.dictionary;
  const save = () => {
    if (isSaved.current) return;
    try {
      onSave();
    } catch (error) {
      alert(basic.error, address.savingError);
      logError('Save address new form error', messageOf(error));
      return;
    }
    isSaved.current = true;
    onClose();
  };
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.handle} />
      <View style={styles.header}>
        <Text role="heading" style={[deliveryAddressFormStyles.title, styles.title, titleStyle]}>
          {title}
        </Text>
        <PressSurface onPress={onClose} accessibilityLabel={basic.close}>
          <Icon name="ios-close" color={fonts.caption.color} />
        </PressSurface>
      </View>
      <TextFieldScrollView
        avoidHeight={avoidHeight}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode={keyboardDismissMode}
      >
        <View ref={rootRef} collapsable={false} style={styles.content}>
          {children({ rootRef, onFocus: (y = 0) => setAvoidHeight(y) })}
          <DefaultButton label={basic.save} onPress={save} disabled={!canSave} style={styles.save} />
        </View>
      </TextFieldScrollView>
    </SafeAreaView>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: uiColors.card },
  handle: {
    alignSelf: 'center',
    width: 35,
    height: 6,
    marginVertical: sizes.halfPadding,
    borderRadius: 3,
    backgroundColor: getHexOpacity(colors.onBackground, 35),
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    paddingHorizontal: sizes.padding,
    paddingBottom: sizes.halfPadding,
  },
  title: { flex: 1 },
  content: { flexGrow: 1, gap: sizes.padding, padding: sizes.padding },
  save: { marginTop: 'auto' },
});
