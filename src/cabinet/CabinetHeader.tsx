import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { alert } from '../platform/alert';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { Theme } from '../theme/Theme';
import { IconButton } from '../ui/buttons/IconButton';
import { PressSurface } from '../ui/buttons/PressSurface';
import { CardView } from '../ui/widgets/CardView';
import { Loader } from '../ui/widgets/Loader';
import { ownInk } from './ownInk';
import { PointsBalance } from './points/PointsBalance';
import { BonusSystem } from './ranks/BonusSystem';
import { userProfileSelector } from './selectors';
import { logout } from './thunks';

interface CabinetHeaderProps {
  openProfile: () => void;
}

/** Who the guest is, and what the restaurant gives him. */
export function CabinetHeader({ openProfile }: CabinetHeaderProps) {
  const { name, phone } = useAppSelector(userProfileSelector);
  const { customCabinetMessage } = AppConfigService.getInstance();
  const { basic, cabinet, cabinetNav, phone: phoneTexts } = Theme.dictionary;
  const ink = ownInk();
  const icon = { iconSize: 24, iconColor: String(ink?.color ?? fonts.caption.color) };
  const dispatch = useAppDispatch();
  const [isLeaving, setIsLeaving] = useState(false);
  const leave = async () => {
    setIsLeaving(true);
    await dispatch(logout());
    setIsLeaving(false);
  };
  const askToLeave = () =>
    alert(cabinetNav.logoutConfirm[0], cabinetNav.logoutConfirm[1], [
      { text: basic.exit, onPress: leave },
      { text: basic.cancel, style: 'cancel' },
    ]);
  return (
    <>
      <PointsBalance />
      {customCabinetMessage && (
        <CardView contentStyle={styles.message}>
          <Text style={styles.messageText}>{customCabinetMessage}</Text>
        </CardView>
      )}
      <View style={styles.guest}>
        <PressSurface onPress={openProfile} hitSlop={0} style={styles.name}>
          <Text style={[styles.nameText, ink]}>{name || cabinet.nonameUser}</Text>
          {phone !== '' && <Text style={[fonts.description, ink]}>{`${phoneTexts.code} ${phone}`}</Text>}
        </PressSurface>
        <IconButton
          {...icon}
          iconName="cog-outline"
          accessibilityLabel={cabinetNav.profileLabel}
          onPress={openProfile}
        />
        <IconButton
          {...icon}
          iconName="ios-exit-outline"
          accessibilityLabel={cabinetNav.logout}
          disabled={isLeaving}
          onPress={askToLeave}
        >
          {isLeaving ? <Loader size="small" /> : undefined}
        </IconButton>
      </View>
      <BonusSystem />
    </>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  message: { padding: sizes.padding },
  messageText: { ...fonts.description, color: uiColors.onCard },
  guest: { flexDirection: 'row', alignItems: 'center', gap: sizes.padding },
  name: { flex: 1, gap: sizes.smallPadding },
  nameText: { ...fonts.bigTitle, fontWeight: '400' },
});
