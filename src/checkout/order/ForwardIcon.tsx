import { Platform } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';

/** At the right end of a row that leads to a choice. */
export const ForwardIcon = () => (
  <Icon
    name={Platform.OS === 'ios' ? 'chevron-forward' : 'arrow-forward'}
    size={18}
    color={Theme.fonts.description.color}
  />
);
