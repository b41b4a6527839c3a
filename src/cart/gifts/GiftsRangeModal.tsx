import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { later } from '../../ui/later';
import { ModalBottomSheet } from '../../ui/sheets/ModalBottomSheet';
import { hideRangeGiftsSelect } from './actions';
import { isGiftsRangeDisabledSelector, isShowGiftsRangeModalSelector } from './selectors';

const GiftsSheetView = later(() => import('./GiftsSheetView'), 'GiftsSheetView');

interface GiftsRangeModalProps {
  /** Gets the sum that the gifts come with, as text. */
  onRangeSelect: (range: string) => void;
}

/**
 * The sums that bring gifts, in a sheet that shows by itself when it is asked for. Several screens have one, and the
 * guest sees that of the screen he is on.
 */
export function GiftsRangeModal({ onRangeSelect }: GiftsRangeModalProps) {
  const dispatch = useAppDispatch();
  const areGiftsOff = useAppSelector(isGiftsRangeDisabledSelector);
  const isAskedFor = useAppSelector(isShowGiftsRangeModalSelector);
  const isOpen = useIsFocused() && isAskedFor && !areGiftsOff;
  const close = () => dispatch(hideRangeGiftsSelect());
  // Otherwise it would open again by itself, on the screen that the guest goes to.
  useEffect(() => {
    if (isOpen) return () => void dispatch(hideRangeGiftsSelect());
  }, [dispatch, isOpen]);
  if (areGiftsOff) return null;
  return (
    <ModalBottomSheet isVisible={isOpen} closeModal={close} showCloseButton>
      <GiftsSheetView
        onItemPress={(range) => {
          close();
          onRangeSelect(range);
        }}
      />
    </ModalBottomSheet>
  );
}
