/** Street-level tours of this client's restaurants, by hall id: the district's name and the tour's link. */
export const restaurantsTours: Readonly<Record<string, { readonly name: string; readonly tour: string }>> =
  {};
