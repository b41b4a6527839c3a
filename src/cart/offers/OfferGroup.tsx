import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { useAppDispatch } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation } from '../../ui/animations';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { IconButton } from '../../ui/buttons/IconButton';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import type { OfferCategory } from '../types';
import { useCartChange } from '../useCartChange';
import { getChosenOffer, getOfferPicture, hasChoice } from './chosenOffer';
import { activateCanceledOfferGroup, cancelOfferSpecifier } from './thunks';

/** In ms, from one card to the next. */
const ENTRANCE_PACE = 20;
/** The others come in out of sight. */
const MOST_ENTERING = 4;

interface OfferGroupProps {
  group: OfferCategory;
  /** The place in the strip. */
  index: number;
  imageWidth: number;
  imageHeight: number;
  /** @param follow hears of the guest's choice */
  onChoosePress: (follow: (change: Promise<unknown>) => void) => void;
}

/** An offer as it applies to the cart. The guest switches it off and on, and chooses between its variants. */
export function OfferGroup({ group, index, imageWidth, imageHeight, onChoosePress }: OfferGroupProps) {
  const dispatch = useAppDispatch();
  const [isChanging, follow] = useCartChange();
  const scale = useEntrance(index);
  const { ID, IsOfferAddItem, IsOfferSetDiscount, Name, UserCanceledOffers: isOff } = group;
  const { offers } = Theme.dictionary;
  const chosen = getChosenOffer(group);
  const title = chosen?.SiteTitle ?? Name;
  const action = isOff ? offers.activateGroup : offers.selectAnother;
  const choose = () => onChoosePress(follow);
  const pictureBox = [styles.picture, { width: imageWidth, height: imageHeight }];
  return (
    <Animated.View
      style={[
        { width: imageWidth + sizes.padding, transform: [{ scale }] },
        styles.card,
        isChanging && styles.changing,
      ]}
    >
      {chosen ? (
        <ProductPicture
          uri={getOfferPicture(chosen, imageWidth, imageHeight)}
          style={[pictureBox, isOff && styles.pictureOff]}
        />
      ) : (
        <PressSurface
          onPress={isOff ? undefined : choose}
          hitSlop={0}
          accessibilityLabel={isOff ? undefined : `${offers.selectSpecifier}: ${Name}`}
          style={[pictureBox, styles.frame, isOff && styles.frameOff]}
        >
          <Text style={styles.caption}>{isOff ? offers.inactiveGroup : offers.selectSpecifier}</Text>
        </PressSurface>
      )}
      <Text style={[styles.title, isOff && styles.titleOff]}>{title}</Text>
      {(isOff || (chosen && hasChoice(group))) && (
        <DefaultButton
          small
          label={action}
          purpose={action}
          accessibilityLabel={`${action}: ${title}`}
          disabled={isChanging}
          onPress={isOff ? () => follow(dispatch(activateCanceledOfferGroup(ID))) : choose}
          style={[styles.button, isOff && styles.activate]}
          textStyle={[styles.label, isOff && styles.activateLabel]}
        />
      )}
      {chosen && !isOff && (
        <IconButton
          iconName="close"
          iconSize={20}
          iconColor={uiColors.onCard}
          backgroundColor={uiColors.card}
          containerSize={30}
          scale={1}
          disabled={isChanging}
          onPress={() => follow(dispatch(cancelOfferSpecifier(ID)))}
          accessibilityLabel={`${offers.ignoreOfferSelectButton}: ${title}`}
          style={styles.close}
        />
      )}
      {(IsOfferAddItem || IsOfferSetDiscount) && (
        <View style={styles.badge}>
          <Icon
            name={IsOfferAddItem ? 'gift' : 'percent'}
            type="community"
            size={20}
            color={colors.onPrimary}
          />
        </View>
      )}
    </Animated.View>
  );
}

/** The scale of a card that swings in when it first shows. */
function useEntrance(index: number): Animated.AnimatedInterpolation<number> | number {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const entrance = getSpringAnimation(progress, 1, true, { delay: ENTRANCE_PACE * index });
    entrance.start();
    return () => entrance.stop();
  }, [progress, index]);
  return index < MOST_ENTERING ? progress.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] }) : 1;
}

const { colors, fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: {
    ...shadow,
    alignItems: 'center',
    gap: sizes.halfPadding,
    padding: sizes.padding / 2,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  changing: { opacity: 0.5 },
  picture: { borderRadius: radius.card },
  pictureOff: { opacity: 0.54 },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: uiColors.button,
  },
  frameOff: { borderColor: uiColors.divider },
  caption: { ...fonts.caption, textAlign: 'center' },
  title: { ...fonts.title, flexGrow: 1, color: uiColors.onCard, textAlign: 'center' },
  titleOff: { opacity: 0.5 },
  button: { alignSelf: 'stretch', minHeight: 36 },
  label: { fontSize: 14 },
  activate: { borderWidth: 1, borderColor: uiColors.divider, backgroundColor: uiColors.card },
  activateLabel: { color: uiColors.onCard },
  close: { position: 'absolute', top: sizes.halfPadding + 4, right: sizes.halfPadding + 4 },
  badge: {
    position: 'absolute',
    top: sizes.halfPadding + 4,
    left: sizes.halfPadding + 4,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: colors.primary,
  },
});
