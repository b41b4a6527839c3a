import { StyleSheet, View } from 'react-native';
import type { NavigationObject } from '../../navigation/routeParams';
import { TOOLBAR_EDGE, TOOLBAR_INSET } from '../../ui/buttons/ToolbarButton';
import { NotificationTopBarButton } from '../notifications/NotificationTopBarButton';

/** What the header of the start page offers at its right. */
export const MainScreenToolbarIcons = ({ navigation }: { navigation: NavigationObject }) => (
  <View style={styles.row}>
    <NotificationTopBarButton navigation={navigation} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: TOOLBAR_EDGE - TOOLBAR_INSET },
});
