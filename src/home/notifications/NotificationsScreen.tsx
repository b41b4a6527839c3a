import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { authSelector } from '../../cabinet/selectors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { EmptyList } from '../../ui/lists/EmptyList';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { Loader } from '../../ui/widgets/Loader';
import { onNotificationsScreenOpened } from './actions';
import { NotificationFilterItem } from './NotificationFilterItem';
import { NotificationView } from './NotificationView';
import {
  allApiNotificationsSelector,
  notificationFilterTypeSelector,
  notificationsSelector,
} from './selectors';
import { getApiNotifications } from './thunks';
import { notificationFilterType } from './types';

/** What the restaurant has sent to its guests in the last month. */
export function NotificationsScreen() {
  const dispatch = useAppDispatch();
  const notifications = useAppSelector(notificationsSelector);
  const [isReading, setIsReading] = useState(false);
  const waitFor = useCallback((reading: unknown) => {
    setIsReading(true);
    Promise.resolve(reading).finally(() => setIsReading(false));
  }, []);
  const newest = useAppSelector((state) => allApiNotificationsSelector(state)[0]?.ID);
  // What arrives while the guest looks at the list is seen too.
  const markSeen = useCallback(
    () => waitFor(dispatch(onNotificationsScreenOpened())),
    [newest, dispatch, waitFor],
  );
  useFocusEffect(markSeen);
  return (
    <View style={styles.screen}>
      <View role="radiogroup" style={styles.filters}>
        {Object.values(notificationFilterType).map((type) => (
          <NotificationFilterItem key={type} type={type} />
        ))}
      </View>
      <FlatList
        data={notifications}
        keyExtractor={({ ID }) => ID}
        renderItem={({ item }) => <NotificationView notification={item} />}
        ListEmptyComponent={
          <EmptyNotificationView
            isReading={isReading}
            onRetry={() => waitFor(dispatch(getApiNotifications()))}
          />
        }
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

interface EmptyNotificationProps {
  /** The server hasn't answered yet. */
  isReading: boolean;
  onRetry: () => void;
}

function EmptyNotificationView({ isReading, onRetry }: EmptyNotificationProps) {
  const hasOthers = useAppSelector((state) => allApiNotificationsSelector(state).length > 0);
  const filter = useAppSelector(notificationFilterTypeSelector);
  const isSignedIn = useAppSelector(authSelector);
  const isFailed = useAppSelector(({ appNotification }) => appNotification.apiNotificationsFailed);
  const { basic, notifications: texts, warnings } = Theme.dictionary;
  if (isReading && !hasOthers) return <Loader />;
  if (isFailed) {
    return (
      <ErrorScreen
        message={warnings.networkRequestError}
        buttonText={basic.onceMore}
        onButtonPress={onRetry}
      />
    );
  }
  if (filter === notificationFilterType.PUBLIC) return <EmptyList text={texts.publicFilterEmpty} />;
  if (filter === notificationFilterType.PERSONAL) {
    return <EmptyList text={isSignedIn ? texts.personalFilterEmpty : texts.personalFilterWarning} />;
  }
  return <EmptyList text={texts.allFilterEmpty} />;
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  filters: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    paddingBottom: sizes.halfPadding,
    backgroundColor: uiColors.header,
  },
  list: { flexGrow: 1, padding: sizes.padding, gap: sizes.padding },
});
