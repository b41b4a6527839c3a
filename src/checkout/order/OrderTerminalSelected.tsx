import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Injector } from '../../core/Injector';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import {
  serverSelectedTerminalErrorSelector,
  v2isTerminalSelectedSelector,
} from '../../restaurants/selectors';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { BaseInfoComponent } from '../../ui/widgets/BaseInfoComponent';
import { CustomCommentMessage } from './CustomCommentMessage';
import { OrderForm } from './OrderForm';
import { OrderWarning } from './OrderWarning';
import { PersonsCountSelect } from './PersonsCountSelect';

interface OrderTerminalSelectedProps {
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
}

/** Who gets the order, once it is known where it goes. */
export function OrderTerminalSelected({ navigationService }: OrderTerminalSelectedProps) {
  const hasTerminal = useAppSelector(v2isTerminalSelectedSelector);
  const error = useAppSelector(serverSelectedTerminalErrorSelector);
  const [viewSettingsService] = useState(() => Injector.get(ViewSettingsService));
  if (!hasTerminal) return error ? <BaseInfoComponent error text={error} style={styles.error} /> : null;
  return (
    <>
      <OrderWarning />
      <PersonsCountSelect viewSettingsService={viewSettingsService} />
      <OrderForm navigationService={navigationService} />
      <CustomCommentMessage />
    </>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  error: { marginTop: sizes.padding, marginHorizontal: sizes.padding },
});
