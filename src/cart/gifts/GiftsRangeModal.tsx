interface GiftsRangeModalProps {
  /** Gets the sum that the gifts come with, as the server writes it. */
  onRangeSelect: (range: string) => void;
}

/** The steps of the gifts, in a sheet that shows by itself when it is asked for. */
export const GiftsRangeModal = (_props: GiftsRangeModalProps) => null;
