import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { authSelector } from '../../cabinet/selectors';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { alert } from '../../platform/alert';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { TextButton } from '../../ui/buttons/TextButton';
import { Divider } from '../../ui/forms/Divider';
import type { SwipeRowHandle } from '../../ui/lists/SwipeRow';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { Loader } from '../../ui/widgets/Loader';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import type { Address } from '../Address';
import { wishPlace } from '../lastWish';
import { addressListSelector } from '../selectors';
import { fetchAddresses } from '../thunks';
import { type InactiveAddressAction, inactiveAddressActions } from '../types';
import { AddressRow } from './AddressRow';
import { listStyles } from './listStyles';
import { OrderTypeSectionTitle } from './OrderTypeSectionTitle';
import { useAddressChanges } from './useAddressChanges';
import type { AddressChoice } from './useAddressChoice';

export interface AddressListHandle {
  /** For when the page scrolls. */
  closeRows: () => void;
}

interface DestinationAddressListProps {
  ref?: Ref<AddressListHandle>;
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
  /** Absent in the guest's cabinet: there he only looks after his addresses. */
  choice?: AddressChoice;
  /** Holds the page still while an address is being swiped. */
  setScrollEnabled: (isEnabled: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** The guest's saved addresses. */
export function DestinationAddressList({
  ref,
  navigationService,
  choice,
  setScrollEnabled,
  style,
}: DestinationAddressListProps) {
  const addresses = useAppSelector(addressListSelector);
  const { isSaving, add, edit, remove } = useAddressChanges(navigationService, choice !== undefined);
  const swiped = useRef<SwipeRowHandle>(null);
  useImperativeHandle(ref, () => ({ closeRows: () => swiped.current?.close() }));
  const beginSwipe = (row: SwipeRowHandle | null) => {
    if (swiped.current !== row) swiped.current?.close();
    swiped.current = row;
    setScrollEnabled(false);
  };

  const { address: words, basic } = Theme.dictionary;
  const [leaving, setLeaving] = useState<readonly Address[]>([]);
  const deleteAtOnce = async (address: Address) => {
    setLeaving((others) => [...others, address]);
    const isTicked = address === choice?.chosen;
    if (isTicked) choice.choose(null);
    const isDeleted = await remove(address);
    setLeaving((others) => others.filter((other) => other !== address));
    // The guest may have ticked another one meanwhile.
    if (isTicked && !isDeleted) choice.choose((ticked) => ticked ?? address);
  };
  const askToDelete = (address: Address) =>
    alert(words.delete, words.deleteConfirm, [
      { text: basic.delete, style: 'destructive', onPress: () => deleteAtOnce(address) },
      { text: basic.cancel, style: 'cancel' },
    ]);

  const explain = (address: Address) => {
    const { CANCEL, DELETE, EDIT } = inactiveAddressActions;
    const { reason, actions } = address.getInactiveReason() ?? {
      reason: '',
      actions: [DELETE, EDIT, CANCEL],
    };
    const buttonOf = (action: InactiveAddressAction) => {
      if (action === DELETE) return { text: basic.delete, onPress: () => deleteAtOnce(address) };
      if (action === EDIT) return { text: basic.alter, onPress: () => edit(address) };
      return { text: basic.cancel, style: 'cancel' } as const;
    };
    alert(basic.warning, reason, actions.map(buttonOf));
  };
  const press = (address: Address) => {
    if (!address.isActive()) explain(address);
    else if (!choice) edit(address);
    else {
      wishPlace();
      choice.choose(address);
    }
  };

  return (
    <View style={style}>
      {choice && <OrderTypeSectionTitle />}
      <CardView rootStyle={listStyles.card}>
        <PressSurface onPress={add} disabled={isSaving} hitSlop={0} style={styles.add}>
          {isSaving ? (
            <Loader size="small" style={styles.saving} />
          ) : (
            <Icon name="ios-add" color={uiColors.button} />
          )}
          <Text style={styles.addLabel}>{words.add}</Text>
        </PressSurface>
        {addresses.length > 0 && (
          <View role={choice ? 'radiogroup' : 'list'}>
            {addresses.map((address) => (
              <View key={address.getAppId()} role={choice ? undefined : 'listitem'}>
                <Divider />
                <AddressRow
                  address={address}
                  isChosen={choice && address === choice.chosen}
                  isLeaving={leaving.includes(address)}
                  onPress={() => press(address)}
                  onEdit={() => edit(address)}
                  onDelete={() => askToDelete(address)}
                  onSwipeBegin={beginSwipe}
                  onSwipeEnd={() => setScrollEnabled(true)}
                />
              </View>
            ))}
          </View>
        )}
      </CardView>
      {addresses.length === 0 && <NoAddresses />}
    </View>
  );
}

/** There are none, or they are on their way, or they couldn't be read. */
function NoAddresses() {
  const dispatch = useAppDispatch();
  const isAuth = useAppSelector(authSelector);
  const load = useAppSelector((state) => state.address.addressListLoad);
  const { address, basic, warnings } = Theme.dictionary;
  if (load === 'running') return <Loader style={styles.loader} />;
  if (load !== 'failed') return <Text style={[listStyles.empty, cardOnOwnGround()]}>{address.noSaved}</Text>;
  return (
    <View style={styles.failure}>
      <Text style={[listStyles.empty, cardOnOwnGround()]}>{warnings.networkRequestError}</Text>
      <TextButton label={basic.onceMore} onPress={() => dispatch(fetchAddresses(isAuth))} />
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    minHeight: 50,
    paddingHorizontal: sizes.padding,
  },
  addLabel: { ...fonts.title, color: uiColors.button },
  saving: { flexGrow: 0, flexBasis: 24 },
  loader: { flexGrow: 0, flexBasis: 80 },
  failure: { alignItems: 'center' },
});
