interface GiftsSpacerProps {
  showGiftsIndicator: boolean;
}

/** Keeps the top of a content clear of the indicator. */
export const GiftsSpacer = (_props: GiftsSpacerProps) => null;
