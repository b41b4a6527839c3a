import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';

/** Whether the row that it stands in front of is the chosen one. */
export const RadioMark = ({ isChosen }: { isChosen: boolean }) => (
  <Icon
    type="material"
    name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
    color={isChosen ? Theme.colors.primary : Theme.fonts.caption.color}
  />
);
