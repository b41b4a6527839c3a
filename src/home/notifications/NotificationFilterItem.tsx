import { StyleSheet, Text } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { changeNotificationFilter } from './actions';
import { notificationFilterTypeSelector } from './selectors';
import { notificationFilterType } from './types';

function label(type: number): string {
  const { allFilter, personalFilter, publicFilter } = Theme.dictionary.notifications;
  if (type === notificationFilterType.PUBLIC) return publicFilter;
  return type === notificationFilterType.PERSONAL ? personalFilter : allFilter;
}

/** @param type a `notificationFilterType` */
export function NotificationFilterItem({ type }: { type: number }) {
  const dispatch = useAppDispatch();
  const isSelected = useAppSelector(notificationFilterTypeSelector) === type;
  return (
    <PressSurface
      role="radio"
      checked={isSelected}
      hitSlop={0}
      onPress={() => {
        if (!isSelected) dispatch(changeNotificationFilter(type));
      }}
      style={[styles.chip, isSelected && styles.selected]}
    >
      <Text style={[fonts.caption, { color: isSelected ? uiColors.onButton : colors.onBackground }]}>
        {label(type)}
      </Text>
    </PressSurface>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  chip: {
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: 20,
    backgroundColor: colors.background,
  },
  // The header may have the buttons' colour.
  selected: { borderColor: uiColors.onButton, backgroundColor: uiColors.button },
});
