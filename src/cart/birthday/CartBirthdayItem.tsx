import { StyleSheet, Text, View } from 'react-native';
import type { BirthdayPresent } from '../../cabinet/birthday/types';
import { AppConfigService } from '../../core/AppConfigService';
import { ImageService } from '../../core/ImageService';
import { imageTypes, isPicture } from '../../core/pictures';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { IconButton } from '../../ui/buttons/IconButton';
import { Icon } from '../../ui/widgets/Icon';
import { Loader } from '../../ui/widgets/Loader';
import { SelectedImageOverlay } from '../../ui/widgets/SelectedImageOverlay';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { GiftIcon } from '../gifts/GiftIcon';
import { imageWidth, lineStyles } from '../lines/lineStyles';

interface CartBirthdayItemProps {
  /** Without one the card invites the guest to choose. */
  present?: BirthdayPresent;
  buttonText: string;
  /** Without it the button is disabled. */
  onSelectPresentPress?: () => void;
  /** The card of the present that lies in the cart. */
  main?: boolean;
  onRemovePress?: () => void;
  selected?: boolean;
  /** The present is on its way into the cart. */
  loading?: boolean;
}

/** A birthday present, laid out like a line of the cart. */
export function CartBirthdayItem({
  present,
  buttonText,
  onSelectPresentPress,
  main = false,
  onRemovePress,
  selected = false,
  loading = false,
}: CartBirthdayItemProps) {
  const { basic, cartBirthdayPresent: texts } = Theme.dictionary;
  const config = AppConfigService.getInstance();
  const { Description, Name } = present?.Product ?? {
    Name: texts.placeholderTitle,
    Description: config.removeBirthdayPresentDescription ? '' : texts.placeholderDescription,
  };
  const height = config.getImageHeightByType(imageTypes.PRODUCT, imageWidth) ?? imageWidth;
  return (
    <View style={styles.row}>
      <View style={[lineStyles.image, { height }]}>
        {present ? <PresentPicture present={present} /> : <Placeholder />}
        <SelectedImageOverlay selected={selected} />
      </View>
      {present && main && <GiftIcon style={styles.badge} />}
      <View style={styles.column}>
        <View style={styles.heading}>
          <Text style={[lineStyles.name, styles.name]}>{Name}</Text>
          {present && onRemovePress && (
            <IconButton
              iconName="close"
              iconSize={20}
              iconColor={fonts.caption.color}
              scale={1}
              onPress={onRemovePress}
              accessibilityLabel={`${basic.delete}: ${Name}`}
            />
          )}
        </View>
        {!!Description && <Text style={lineStyles.description}>{Description}</Text>}
        <View style={styles.action}>
          <DefaultButton
            small
            label={buttonText}
            accessibilityLabel={present && `${buttonText}: ${Name}`}
            disabled={loading}
            onPress={onSelectPresentPress}
            style={[styles.button, selected && styles.chosenButton, loading && styles.hidden]}
            textStyle={[styles.label, selected && styles.chosenLabel]}
          />
          {loading && <Loader size="small" style={StyleSheet.absoluteFill} />}
        </View>
      </View>
    </View>
  );
}

function PresentPicture({ present: { Product } }: { present: BirthdayPresent }) {
  const { SmallImageURL: image } = Product;
  const uri = isPicture(image) ? ImageService.getInstance().getSmallProductImage(image) : '';
  return <ProductPicture uri={uri} style={StyleSheet.absoluteFill} />;
}

const Placeholder = () => (
  <View style={[StyleSheet.absoluteFill, styles.placeholder]}>
    {AppConfigService.getInstance().customBirthdayPresentPlaceholder ? (
      <StaticImage
        source={Theme.images.customBirthdayPresentPlaceHolder}
        resizeMode="cover"
        style={styles.placeholderPicture}
      />
    ) : (
      <Icon name="gift" type="community" size={35} color={colors.onAccent} />
    )}
  </View>
);

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.padding, padding: sizes.padding },
  badge: { position: 'absolute', top: 8, left: 8 },
  column: { flex: 1, gap: sizes.smallPadding },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: sizes.halfPadding },
  name: { flex: 1 },
  action: { alignSelf: 'flex-end', marginTop: 'auto', paddingTop: sizes.halfPadding },
  button: { minHeight: 36 },
  label: { fontSize: 14 },
  chosenButton: { backgroundColor: colors.success },
  chosenLabel: { color: colors.onSuccess },
  hidden: { opacity: 0 },
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accent },
  placeholderPicture: { width: '100%', height: '100%' },
});
