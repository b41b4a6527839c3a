import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../../core/AppConfigService';
import { getProductMeasureString } from '../../../menu/measures';
import { isInStock } from '../../../menu/options';
import { getProductAddedValue } from '../../../menu/prices';
import type { StoredProduct } from '../../../menu/types';
import { setCovered } from '../../../platform/focus';
import { ProductMacros } from '../../../product/ProductMacros';
import { StopListOverlay } from '../../../product/StopListOverlay';
import { getTopButtonsPadding } from '../../../theme/statusBar';
import { Theme } from '../../../theme/Theme';
import { DefaultButton } from '../../../ui/buttons/DefaultButton';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TopLeftCloseButton } from '../../../ui/buttons/TopLeftCloseButton';
import { Icon } from '../../../ui/widgets/Icon';
import { Image } from '../../../ui/widgets/Image';

/** Of a page's height, at most: the rest is for the texts. */
const PICTURE_SHARE = 0.45;

interface SlotModalItemProps {
  product: StoredProduct;
  /** It is the slot's dish. */
  selected: boolean;
  /** The page that the guest looks at. The others are out of reach for keyboards and screen readers. */
  isCurrent: boolean;
  itemWidth: number;
  itemHeight: number;
  onSlotChanged: (dishId: string | null) => void;
  onClose: () => void;
}

/** One dish of the picker. */
export function SlotModalItem({
  product,
  selected,
  isCurrent,
  itemWidth,
  itemHeight,
  onSlotChanged,
  onClose,
}: SlotModalItemProps) {
  const page = useRef<View>(null);
  useEffect(() => setCovered(page.current, !isCurrent), [isCurrent]);

  const { basic, product: texts } = Theme.dictionary;
  const { hideComboMacros } = AppConfigService.getInstance();
  const { Description, ID, Name, NormalImageURL } = product;
  const canBeHad = isInStock(product);
  const measure = getProductMeasureString(product);
  const addedValue = getProductAddedValue(product);
  const pictureHeight = Math.min(itemWidth - 5 * sizes.padding, PICTURE_SHARE * itemHeight);
  return (
    <View ref={page} aria-hidden={!isCurrent} style={[styles.page, { width: itemWidth, height: itemHeight }]}>
      <View>
        <Image
          source={{ uri: NormalImageURL.Path }}
          borderRadius={2 * radius.card}
          style={{ width: itemWidth, height: pictureHeight }}
        />
        {measure !== '' && <Text style={styles.measure}>{measure}</Text>}
      </View>
      <ScrollView contentContainerStyle={styles.texts}>
        <Text role="heading" style={styles.name}>
          {Name}
        </Text>
        {!hideComboMacros && <ProductMacros product={product} style={styles.macros} />}
        {!!Description && <Text style={styles.description}>{Description}</Text>}
      </ScrollView>
      {canBeHad && (
        <View style={styles.actions}>
          {addedValue !== null && <Text style={styles.addedValue}>{addedValue}</Text>}
          <DefaultButton
            label={selected ? texts.comboChosenButton : basic.choose}
            bordered={selected}
            outline={selected}
            disabled={selected}
            onPress={() => onSlotChanged(ID)}
            style={styles.button}
          />
        </View>
      )}
      <StopListOverlay product={product} style={styles.stopList} />
      <TopLeftCloseButton ignoreInsets onPress={onClose} style={styles.aboveAll} />
      {selected && (
        <PressSurface
          accessibilityLabel={`${basic.delete}: ${Name}`}
          onPress={() => onSlotChanged(null)}
          style={[styles.aboveAll, styles.remove, { top: getTopButtonsPadding().buttonPaddingTopModal }]}
        >
          <Icon name="md-remove" size={20} color={uiColors.onCard} />
        </PressSurface>
      )}
    </View>
  );
}

const { fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  page: {
    marginRight: sizes.padding,
    borderRadius: 2 * radius.card,
    overflow: 'hidden',
    backgroundColor: uiColors.card,
  },
  measure: {
    ...fonts.addedValue,
    position: 'absolute',
    right: sizes.halfPadding,
    bottom: sizes.halfPadding,
    paddingVertical: sizes.smallPadding,
    paddingHorizontal: sizes.halfPadding,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: uiColors.card,
  },
  texts: { flexGrow: 1, justifyContent: 'center', padding: sizes.padding, gap: sizes.halfPadding },
  name: { ...fonts.bigTitle, fontSize: 20, textAlign: 'center' },
  macros: { marginTop: 0 },
  description: { ...fonts.caption, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: sizes.padding, padding: sizes.padding },
  addedValue: fonts.price,
  button: { flex: 1 },
  stopList: { borderRadius: 2 * radius.card },
  aboveAll: { zIndex: 102 },
  remove: {
    ...shadow,
    position: 'absolute',
    right: 15,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiColors.card,
  },
});
