/** Ways into the menu from outside the screens: links, the cart's recommendations. */
export type NavigationAction =
  | { type: 'DL_OPEN_PRODUCT'; payload: string }
  | { type: 'DL_OPEN_GROUP'; payload: { id: string; subgroupId?: string } };

declare module '../store/types' {
  interface FeatureActions {
    navigation: NavigationAction;
  }
}
