import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';

export interface Suggestion {
  /** Tells it from the others. */
  key: string;
  value: string;
}

const { fonts, lightTheme, sizes, uiColors } = Theme;

const SUGGEST_ITEM_HEIGHT = 30;
const SUGGESTS_PADDING = sizes.halfPadding;

/** Half a row tells that there are more. */
const VISIBLE_ROWS = 4.5;

/** In a browser a press takes the focus from the field, and with it this list, before it is a press. */
const keepFocus =
  Platform.OS === 'web'
    ? { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() }
    : null;

interface SuggestTextFieldProps {
  suggests?: readonly Suggestion[];
  onSuggestPress?: (suggestion: Suggestion) => void;
}

/** What the guest may mean, below the field. */
export function SuggestTextField({ suggests, onSuggestPress }: SuggestTextFieldProps) {
  if (!suggests?.length || !onSuggestPress) return null;
  return (
    <View {...keepFocus}>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="none"
        indicatorStyle={lightTheme ? 'black' : 'white'}
        style={styles.list}
      >
        {suggests.map((suggestion) => (
          <DeliveryAddressTextFieldSuggestItem
            key={suggestion.key}
            suggestion={suggestion}
            onPress={() => onSuggestPress(suggestion)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

function DeliveryAddressTextFieldSuggestItem(props: { suggestion: Suggestion; onPress: () => void }) {
  return (
    <PressSurface onPress={props.onPress} hitSlop={0} style={styles.row}>
      <Text numberOfLines={1} style={styles.text}>
        {props.suggestion.value}
      </Text>
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  list: {
    maxHeight: SUGGESTS_PADDING + VISIBLE_ROWS * SUGGEST_ITEM_HEIGHT,
    paddingTop: SUGGESTS_PADDING,
    paddingHorizontal: SUGGESTS_PADDING,
    borderTopWidth: 1,
    borderColor: uiColors.divider,
  },
  row: { height: SUGGEST_ITEM_HEIGHT, justifyContent: 'center' },
  text: { ...fonts.caption, color: fonts.title.color, marginLeft: sizes.halfPadding },
});
