import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';

/** Of the large buttons, in points: room for icon and loader, so that none changes its height. */
export const BUTTON_HEIGHT = 48;

export const ButtonStyles = StyleSheet.create({
  shadow_root: {
    shadowOffset: { width: 0, height: 0 },
    shadowColor: Theme.uiColors.button,
    shadowRadius: 0,
    shadowOpacity: 0,
  },
  root: { borderRadius: Theme.radius.button, overflow: 'hidden' },
  icon: { marginRight: Theme.sizes.padding / 2 },
  button_root: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: Theme.sizes.padding,
    borderRadius: Theme.radius.button,
  },
  button_text: Theme.fonts.title,
});
