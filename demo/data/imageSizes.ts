/** Sizes that the restaurant's pictures are made for. Screens keep their proportions. */
export const imageSizes = {
  Group: { Width: 640, Height: 640 },
  ProductSmall: { Width: 480, Height: 480 },
  ProductNormal: { Width: 800, Height: 800 },
  EventSmall: { Width: 1080, Height: 648 },
  EventBannerMobile: { Width: 1160, Height: 580 },
  OfferImage: { Width: 600, Height: 400 },
} as const;
