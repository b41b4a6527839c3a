import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Theme } from '../../theme/Theme';
import { Touchable } from '../../ui/buttons/Touchable';
import { Image } from '../../ui/widgets/Image';

interface GroupItemProps {
  /** The tile's place in the list. */
  index: number;
  /** 2: a picture over the name. 3: the name on the picture. Others: a row. */
  version: number;
  isPad: boolean;
  itemWidth: number;
  /** The height of a picture by its width. */
  heightRatio: number;
  image: string;
  title: string;
  description?: string;
  onPress: (index: number) => void;
}

/** A category of the menu, in the layout that the restaurant has chosen. */
export const GroupItem = memo(function GroupItem({ version, description, onPress, ...tile }: GroupItemProps) {
  const { hideGroupImageDescription } = AppConfigService.getInstance();
  const Layout = layouts.get(version) ?? Row;
  return (
    <Touchable hitSlop={0} borderRadius={RADIUS} onPress={() => onPress(tile.index)}>
      <Layout {...tile} message={hideGroupImageDescription ? undefined : description} />
    </Touchable>
  );
});

interface LayoutProps extends Omit<GroupItemProps, 'version' | 'description' | 'onPress'> {
  message?: string;
}

interface MessageProps {
  text?: string;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** The category itself shows the whole of it. */
function Message({ text, color = fonts.caption.color, style }: MessageProps) {
  if (!text) return null;
  return (
    <View style={style}>
      <Text numberOfLines={2} style={[fonts.caption, { color }]}>
        {text}
      </Text>
    </View>
  );
}

const Row = ({ image, index, message, title }: LayoutProps) => (
  <View style={styles.row}>
    <Image source={{ uri: image }} index={index} borderRadius={PICTURE_RADIUS} style={styles.rowPicture} />
    <View style={styles.rowTexts}>
      <Text numberOfLines={3} style={fonts.title}>
        {title}
      </Text>
      <Message text={message} />
    </View>
  </View>
);

const NameBelow = ({ heightRatio, image, index, itemWidth, message, title }: LayoutProps) => (
  <>
    <View style={[styles.tile, { height: itemWidth * heightRatio }]}>
      <Image source={{ uri: image }} index={index} style={styles.picture} />
      <Message text={message} style={[styles.message, styles.messageBelow]} />
    </View>
    <Text
      numberOfLines={3}
      style={[styles.nameBelow, LegacyTheme.textStyles.groupTitleCenter && styles.centred]}
    >
      {title}
    </Text>
  </>
);

function NameOnPicture({ heightRatio, image, index, isPad, itemWidth, message, title }: LayoutProps) {
  const own = AppConfigService.getInstance().groupItemCustomColors;
  return (
    <View style={[styles.tile, { height: itemWidth * heightRatio }]}>
      <Image source={{ uri: image }} index={index} borderRadius={PICTURE_RADIUS} style={styles.picture} />
      <Message text={message} color="#fff" style={[styles.message, styles.messageAbove]} />
      {title !== '' && (
        <View style={[styles.band, { backgroundColor: own?.background || ON_PICTURE }]}>
          <Text
            numberOfLines={2}
            style={[styles.nameOnBand, { color: own?.text || '#fff', fontSize: isPad ? 15 : 12 }]}
          >
            {title}
          </Text>
        </View>
      )}
    </View>
  );
}

const layouts = new Map([
  [2, NameBelow],
  [3, NameOnPicture],
]);

const { fonts, shadow, sizes, uiColors } = Theme;

const RADIUS = 10;
const PICTURE_RADIUS = 12;
/** Dark enough for white text on any picture. */
const ON_PICTURE = 'rgba(0,0,0,0.55)';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // In two columns on a phone the texts stand below the picture.
    flexWrap: 'wrap',
    alignItems: 'center',
    borderRadius: PICTURE_RADIUS,
    backgroundColor: uiColors.card,
    ...shadow,
  },
  rowPicture: { width: 96, height: 96, backgroundColor: uiColors.imagePlaceholder },
  rowTexts: { flex: 1, minWidth: 120, gap: sizes.smallPadding, padding: sizes.padding },
  tile: { borderRadius: RADIUS, overflow: 'hidden', backgroundColor: uiColors.imagePlaceholder },
  picture: StyleSheet.absoluteFill,
  message: { position: 'absolute', left: 0, right: 0, padding: sizes.halfPadding },
  messageBelow: { bottom: 0, backgroundColor: uiColors.card },
  messageAbove: { top: 0, backgroundColor: ON_PICTURE },
  nameBelow: { ...fonts.title, fontSize: 15, marginTop: sizes.halfPadding },
  centred: { textAlign: 'center' },
  band: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    maxWidth: '100%',
    paddingHorizontal: sizes.halfPadding,
    paddingVertical: sizes.smallPadding,
    borderTopRightRadius: RADIUS,
  },
  nameOnBand: { ...fonts.title, fontWeight: '600' },
});
