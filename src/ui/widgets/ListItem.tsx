import { memo, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { isPadSelector } from '../../store/selectors';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';

interface ListItemProps {
  /** The place in the list; even ones stand in the left column. */
  index?: number;
  /** 0.5 asks for two columns on phones too. */
  size?: number;
  /** A share of the column's width. */
  width?: number;
  /** At the sides of a single column. */
  padding?: number;
  noBottomMargin?: boolean;
  style?: AnimatedViewStyle;
  children?: ReactNode;
}

const { screenPadding } = LegacyTheme.sizes;

/** A cell of a list that has one column on phones and two on tablets. */
export const ListItem = memo(function ListItem({
  index = 0,
  size = 1,
  width = 1,
  padding,
  noBottomMargin,
  style,
  children,
}: ListItemProps) {
  const isPad = useAppSelector(isPadSelector);
  const screenWidth = useAppSelector((state) => state.deviceInfo.screen.width);
  const twoColumns = isPad || size === 0.5;
  const isLeft = index % 2 === 0;
  const side = padding || screenPadding;

  return (
    <Animated.View
      style={[
        {
          width: (twoColumns ? screenWidth / 2 : screenWidth) * width,
          paddingLeft: twoColumns ? screenPadding / (isLeft ? 1 : 2) : side,
          paddingRight: twoColumns ? screenPadding / (isLeft ? 2 : 1) : side,
          marginBottom: noBottomMargin ? 0 : Theme.sizes.padding,
        },
        style,
      ]}
    >
      {children}
    </Animated.View>
  );
});
