/** Of badges and frames: what is a gift. */
export const GIFT_COLOR = '#ff6501';
