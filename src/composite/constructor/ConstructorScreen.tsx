import type { ReactNode } from 'react';
import { connect } from 'react-redux';
import { ClientSettings } from '../../../client/settings';
import type { StoredProduct } from '../../menu/types';
import type { PictureSize } from '../../product/screen/PictureScroll';
import { constructorActions, constructorInputs } from './ConstructorController';
import { MultiImage } from './MultiImage';
import { SimpleConstructorScreen } from './SimpleConstructorScreen';
import { getLayers } from './selection';

class LargeConstructor extends SimpleConstructorScreen {
  override renderHeaderImage({ ID }: StoredProduct, size: PictureSize): ReactNode {
    const { ignoreBigConstructorBGImageList: without, showConstructorBgImage } = this.getAppConfig();
    const isShown = ClientSettings.design.showConstructorBgImage || showConstructorBgImage;
    return <MultiImage {...size} images={getLayers(this.state)} showBG={isShown && !without.includes(ID)} />;
  }

  override renderStickers(): ReactNode {
    return null;
  }

  override renderProductInfo(): ReactNode {
    return null;
  }
}

/** For dishes that show layer by layer what the guest has chosen. */
export const ConstructorScreen = connect(constructorInputs, constructorActions)(LargeConstructor);
