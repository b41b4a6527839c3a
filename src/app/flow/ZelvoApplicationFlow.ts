import { ApplicationFlow } from '../../store/application/ApplicationFlow';
import { onRestaurantChanged, reloadRestaurant, restaurantSelected } from './restaurantLoad';
import { initialize } from './start';

export class ZelvoApplicationFlow extends ApplicationFlow {
  override initialize = () => initialize();
  override restaurantSelected = restaurantSelected;
  override onRestaurantChanged = onRestaurantChanged;
  override reloadRestaurant = reloadRestaurant;
}
