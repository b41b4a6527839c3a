import type { MenuGroupInfo, Nomenclature } from '../src/menu/types';
import type { DeliveryAndPay, RestaurantContact, RestaurantInfo } from '../src/restaurants/types';
import { idOf } from './data/ids';
import { restaurantById } from './data/restaurants';

export const menuOf = (_id: string): Nomenclature => ({
  GroupsMap: {},
  ProductsMap: {},
  ModifiersMap: {},
  ConstructorsMap: {},
  RootGroupID: idOf('root'),
});

export const groupPicturesOf = (_id: string): readonly MenuGroupInfo[] => [];

export const restaurantInfoOf = (id: string): RestaurantInfo => ({
  ID: id,
  Title: restaurantById(id).town,
  DeliveryTargets: [],
  Halls: [],
});

export const deliveryAndPayOf = (_id: string): DeliveryAndPay => ({
  EnableDeliveryCourier: true,
  EnableSelfService: true,
  EnableInHall: true,
  EnableCashCourier: true,
  EnablePayCardCourier: true,
  EnablePayCardOnline: true,
  DeliveryFree: true,
  DeliveryAreas: [],
});

export const contactsOf = (_id: string): readonly RestaurantContact[] => [];
