import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addBdayPresentToCart } from '../../cabinet/birthday/thunks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { CartBirthdayItem } from './CartBirthdayItem';
import {
  bdayPresentsListSelector,
  bdayPresentsSelectedPresentSelector,
  sendSelectedPresentStatusSelector,
} from './selectors';

/** The presents from which the guest takes one. Whichever he chooses replaces the one that he has. */
export function BirthdayPresentsBottomSheet({ onComplete, onLayout }: SheetContentProps) {
  const dispatch = useAppDispatch();
  const presents = useAppSelector(bdayPresentsListSelector);
  const chosen = useAppSelector(bdayPresentsSelectedPresentSelector);
  const [wantedId, setWantedId] = useState<string>();
  // The guest may have closed the sheet and opened it again meanwhile.
  const isBusy = useAppSelector(sendSelectedPresentStatusSelector) || wantedId !== undefined;

  const choose = async (id: string) => {
    setWantedId(id);
    await dispatch(addBdayPresentToCart(id, chosen));
    onComplete();
  };
  const { selectedPresentButton, unselectedPresentButton } = Theme.dictionary.cartBirthdayPresent;
  return (
    <View onLayout={onLayout} style={styles.list}>
      {presents?.map((present, index) => {
        const { ProductID: id } = present;
        const isChosen = id === chosen?.ProductID;
        return (
          <CartBirthdayItem
            // biome-ignore lint/suspicious/noArrayIndexKey: a dish may stand in the list twice
            key={index}
            present={present}
            selected={isChosen}
            loading={id === wantedId}
            buttonText={isChosen ? selectedPresentButton : unselectedPresentButton}
            onSelectPresentPress={isChosen || isBusy ? undefined : () => choose(id)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: Theme.sizes.padding } });
