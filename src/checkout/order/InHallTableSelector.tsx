import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import {
  inHallSelectedTableSelector,
  inHallTerminalTablesCountSelector,
  v2inHallTerminalSelector,
} from '../../restaurants/selectors';
import { v2isTerminalTimeValidForOrder } from '../../restaurants/timing/selectors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Divider } from '../../ui/forms/Divider';
import { ModalBottomSheet } from '../../ui/sheets/ModalBottomSheet';
import { Icon } from '../../ui/widgets/Icon';
import { setInHallTerminal } from '../destination/thunks';
import { ForwardIcon } from './ForwardIcon';
import { HallTableSelector } from './HallTableSelector';
import { rowStyles } from './rowStyles';

/** In ms. The server is told once the sheet has gone. */
const SHEET_TIME = 250;

/** The table that the order is brought to, and the way to another one. */
export function InHallTableSelector() {
  const dispatch = useAppDispatch();
  const hall = useAppSelector(v2inHallTerminalSelector);
  const tablesCount = useAppSelector(inHallTerminalTablesCountSelector);
  const table = useAppSelector(inHallSelectedTableSelector);
  const takesOrders = useAppSelector(v2isTerminalTimeValidForOrder);
  const [isOpen, setIsOpen] = useState(false);
  if (!hall || !tablesCount || !takesOrders) return null;

  const choose = (chosen: number) => {
    setIsOpen(false);
    if (chosen !== table) setTimeout(() => dispatch(setInHallTerminal(hall, chosen)), SHEET_TIME);
  };
  const { address } = Theme.dictionary;
  const onlyTable = AppConfigService.getInstance().singleTableInHallCustomName;
  return (
    <>
      <PressSurface onPress={onlyTable ? undefined : () => setIsOpen(true)} hitSlop={0} style={rowStyles.row}>
        <Icon type="community" name="table-chair" size={17} />
        {onlyTable || table ? (
          <Text style={rowStyles.text}>
            {onlyTable || address.tableNumber}
            {!onlyTable && <Text style={styles.number}>{table}</Text>}
          </Text>
        ) : (
          <Text style={[rowStyles.text, styles.missing]}>{address.chooseHallTable}</Text>
        )}
        {!onlyTable && <ForwardIcon />}
      </PressSurface>
      <Divider />
      <ModalBottomSheet
        isVisible={isOpen}
        closeModal={() => setIsOpen(false)}
        title={address.chooseHallTable}
      >
        <HallTableSelector maxTables={tablesCount} selectedTable={table} onSelect={choose} />
      </ModalBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  number: { fontWeight: '500' },
  missing: { color: Theme.colors.error },
});
