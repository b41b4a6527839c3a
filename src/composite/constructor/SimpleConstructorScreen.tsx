import { createRef, memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getProductOptionById } from '../../menu/options';
import { ReloadCover } from '../../menu/ReloadCover';
import type { StoredOption, StoredProduct } from '../../menu/types';
import { orderButton } from '../../product/availability';
import type { RemovableIngredientsHandle } from '../../product/description/RemovableIngredients';
import { PartOfCombo } from '../../product/ingredients/PartOfCombo';
import { NotSold } from '../../product/NotSold';
import { openProduct } from '../../product/opening';
import { UltimateOptionSelect } from '../../product/options/UltimateOptionSelect';
import {
  PictureScroll,
  type PictureScrollHandle,
  type PictureSize,
} from '../../product/screen/PictureScroll';
import { PictureStickers } from '../../product/screen/PictureStickers';
import { ProductDetails } from '../../product/screen/ProductDetails';
import { Theme } from '../../theme/Theme';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { Image } from '../../ui/widgets/Image';
import {
  ConstructorController,
  type ConstructorProps,
  type ConstructorState,
  isCustomNameValid,
} from './ConstructorController';
import { ConstructorModifiersCategory } from './ConstructorModifiersCategory';
import { CustomNameInput } from './CustomNameInput';
import { isWithoutModifiersImages } from './selection';

// Each pick draws the screen anew. These stay as they are.
const Details = memo(ProductDetails);
const OptionSelect = memo(UltimateOptionSelect);
const Combos = memo(PartOfCombo);
const Stickers = memo(PictureStickers);

/** What the screens share on which a guest puts a dish together part by part. */
export class SimpleConstructorScreen extends BottomButtonScreen<
  ConstructorProps,
  ConstructorState,
  ConstructorController
> {
  override state = this.getController().getInitialState();

  private readonly ingredients = createRef<RemovableIngredientsHandle>();
  private readonly scroll = createRef<PictureScrollHandle>();
  private readonly categories = new Map<string, View | null>();

  constructor(props: ConstructorProps) {
    super(props, ConstructorController);
  }

  override screenDidAppear(): void {
    const { product } = this.props;
    if (product) this.getAnalyticsService().onScreenOpened(product.Name);
  }

  /** The product's own record of the chosen option. */
  private getOption(product: StoredProduct): StoredOption | undefined {
    const { selectedOption } = this.state;
    return (selectedOption && getProductOptionById(product, selectedOption.ID)) ?? undefined;
  }

  private readonly openProduct = (id: string, options: { product: StoredProduct }): void =>
    openProduct(this._navigationService, id, options);

  private readonly openIngredient = (product: StoredProduct): void =>
    this.openProduct(product.ID, { product });

  renderHeaderImage({ NormalImageURL }: StoredProduct, size: PictureSize): ReactNode {
    return <Image source={{ uri: NormalImageURL.Path }} index={0} style={size} />;
  }

  renderStickers(product: StoredProduct): ReactNode {
    return <Stickers product={product} />;
  }

  renderProductInfo(product: StoredProduct): ReactNode {
    return (
      <Details
        product={product}
        activeOption={this.getOption(product)}
        ingredientsRef={this.ingredients}
        openProduct={this.openIngredient}
      />
    );
  }

  override renderContent(): ReactNode {
    const { modifiersPriceModified, product } = this.props;
    const howTo = product?.Constructor;
    if (!product || !howTo) return <NotSold onLeave={this.goBack} />;
    const { addModifier, removeModifier, setOption } = this.getController();
    const { selectedModifiers, selectedOption } = this.state;
    return (
      <PictureScroll
        ref={this.scroll}
        renderPicture={(size) => this.renderHeaderImage(product, size)}
        onPicture={this.renderStickers(product)}
        addedHeight={this.getAppConfig().constructorImageAddHeight}
      >
        {this.renderProductInfo(product)}
        <OptionSelect
          navigationService={this._navigationService}
          product={product}
          activeOption={this.getOption(product)}
          onOptionChanged={setOption}
        />
        {product.partOfCombo && (
          <Combos comboInfo={product.partOfCombo} openProduct={this.openProduct} style={styles.combos} />
        )}
        {howTo.Categories.map((category) => (
          <View key={category.ID} ref={(view) => void this.categories.set(category.ID, view)}>
            <ConstructorModifiersCategory
              category={category}
              constructorId={howTo.ID}
              optionId={selectedOption?.ID}
              withoutImages={isWithoutModifiersImages(howTo)}
              picks={selectedModifiers.get(category.ID)}
              modifiersPriceModified={modifiersPriceModified}
              addModifier={addModifier}
              removeModifier={removeModifier}
            />
          </View>
        ))}
      </PictureScroll>
    );
  }

  override renderButton(): ReactNode {
    const { product } = this.props;
    if (!product?.Constructor) return null;
    const { buttonLoading, selectedOption } = this.state;
    const { price } = this.getController();
    return this.getButton({
      ...orderButton(product, selectedOption?.ID),
      price: price?.price,
      currency: price?.currency,
      loading: buttonLoading,
    });
  }

  /** The composition keeps to itself what the guest has struck out until he wants the dish. */
  override onButtonPress(): void {
    const removed = this.ingredients.current?.getRemovedModifiers();
    if (removed) this.getController().setRemovedModifiers(removed);
    const missing = this.categories.get(this.getController().addToCart() ?? '');
    if (missing) this.scroll.current?.show(missing);
  }

  override renderHiddenSection(): ReactNode {
    const controller = this.getController();
    const { customName, isShowNameInput } = this.state;
    return (
      <CustomNameInput
        isShowInput={isShowNameInput}
        name={customName}
        isNameValid={isCustomNameValid(customName)}
        onChange={controller.changeCustomName}
        onSubmitEditing={controller.onCustomNameSubmitEditing}
        onCompletePress={controller.onNameInputCompletePress}
        onClose={controller.hideNameInput}
      />
    );
  }

  override renderOverlay(): ReactNode {
    return <ReloadCover />;
  }
}

const styles = StyleSheet.create({ combos: { padding: Theme.sizes.padding } });
