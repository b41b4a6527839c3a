import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from './Icon';

interface SectionTitleProps {
  title: string;
  icon?: string;
  iconType?: string;
  /** Drawn at the right end. */
  button?: ReactNode;
  /** A link to everything that the section has. */
  showAllButton?: boolean;
  showAllText?: string;
  onShowAllPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function SectionTitle({
  title,
  icon,
  iconType,
  button,
  showAllButton,
  showAllText = Theme.dictionary.basic.all,
  onShowAllPress,
  style,
}: SectionTitleProps) {
  return (
    <View style={[styles.row, style]}>
      <View style={styles.left}>
        {icon && <Icon name={icon} type={iconType} size={20} color={fonts.bigTitle.color} />}
        <Text role="heading" style={[styles.title, icon ? styles.titleAfterIcon : null]}>
          {title}
        </Text>
      </View>
      {button && <View style={styles.button}>{button}</View>}
      {showAllButton && (
        <PressSurface onPress={onShowAllPress} style={styles.showAll}>
          <Text style={styles.showAllText}>{showAllText}</Text>
          <Icon
            name={Platform.OS === 'ios' ? 'chevron-forward-outline' : 'ios-arrow-forward'}
            size="small"
            color={fonts.title.color}
          />
        </PressSurface>
      )}
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: sizes.padding,
  },
  left: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  title: { ...fonts.sectionTitle, top: Platform.OS === 'ios' ? 2 : 0, flexShrink: 1 },
  titleAfterIcon: { marginLeft: sizes.padding },
  button: { flex: 1, alignItems: 'flex-end' },
  showAll: { flexDirection: 'row', alignItems: 'center' },
  showAllText: { ...fonts.caption, color: fonts.title.color },
});
