import { connect } from 'react-redux';
import { FavoriteButton } from '../../product/screen/FavoriteButton';
import { constructorActions, constructorInputs } from './ConstructorController';
import { SimpleConstructorScreen } from './SimpleConstructorScreen';

class ConstructorCard extends SimpleConstructorScreen {
  override childComponentDidMount(): void {
    const { product } = this.props;
    if (!product) return;
    this._navigationService.setScreenOptions({ headerRight: () => <FavoriteButton product={product} /> });
  }
}

/** For dishes that are shown like any other, with a photo and a description. */
export const ConstructorCardScreen = connect(constructorInputs, constructorActions)(ConstructorCard);
