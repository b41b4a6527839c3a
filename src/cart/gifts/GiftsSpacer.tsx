import { View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { isGiftsRangeDisabledSelector } from './selectors';

interface GiftsSpacerProps {
  showGiftsIndicator: boolean;
}

/** Keeps the top of a content clear of the indicator. */
export function GiftsSpacer({ showGiftsIndicator }: GiftsSpacerProps) {
  const areGiftsOff = useAppSelector(isGiftsRangeDisabledSelector);
  return areGiftsOff || !showGiftsIndicator ? null : <View style={{ height: 24 }} />;
}
