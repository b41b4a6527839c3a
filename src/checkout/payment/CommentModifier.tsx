import { useEffect } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { alert } from '../../platform/alert';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { Switch } from '../../ui/forms/Switch';
import { CardView } from '../../ui/widgets/CardView';
import { toggleCommentModifier } from '../actions';
import { commentModifiersSelector } from '../selectors';

interface CommentModifierProps {
  title: string;
  /** What the guest hears of the wish when he asks. */
  descriptionTitle?: string;
  descriptionMessage?: string;
  /** Why the wish can't be had, or what else there is to know. */
  warning?: string;
  /** Also takes back a wish that was possible before. */
  disabled?: boolean;
  modifierName: string;
  /** What the restaurant reads in the comment. */
  modifierValue: string;
  style?: StyleProp<ViewStyle>;
}

/** A wish that goes into the order's comment. */
export function CommentModifier({
  title,
  descriptionTitle,
  descriptionMessage,
  warning,
  disabled = false,
  modifierName,
  modifierValue,
  style,
}: CommentModifierProps) {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector((state) => !!commentModifiersSelector(state)[modifierName]);
  useEffect(() => {
    if (disabled && isOn) dispatch(toggleCommentModifier(modifierName, null));
  }, [dispatch, disabled, isOn, modifierName]);

  return (
    <CardView rootStyle={style} contentStyle={styles.card}>
      <View style={styles.row}>
        {descriptionTitle && descriptionMessage && (
          <IconButton
            iconName="ios-information-circle-outline"
            iconSize={24}
            scale={1}
            accessibilityLabel={descriptionTitle}
            onPress={() => alert(descriptionTitle, descriptionMessage)}
          />
        )}
        <Switch
          label={title}
          value={isOn}
          disabled={disabled}
          onValueChange={(isWanted) =>
            dispatch(toggleCommentModifier(modifierName, isWanted ? modifierValue : null))
          }
          style={styles.switch}
          labelStyle={styles.title}
        />
      </View>
      {warning && <Text style={styles.warning}>{warning}</Text>}
    </CardView>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { paddingVertical: sizes.smallPadding, paddingHorizontal: sizes.padding },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  switch: { flex: 1, paddingHorizontal: 0, borderBottomWidth: 0 },
  title: { fontWeight: '700' },
  warning: { ...fonts.caption, color: colors.error, marginBottom: sizes.halfPadding },
});
