import { AuthVariants } from '../../store/enums';
import { Theme } from '../../theme/Theme';
import { later } from '../../ui/later';
import type { ApplicationScreen } from '../../ui/screens/ApplicationScreen';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';

const CodeVariantsSheet = later(() => import('./CodeVariantsSheet'), 'CodeVariantsSheet');

/** In ms, for the sheet to leave the screen. */
const AFTER_SHEET = 200;

/**
 * Lets the guest choose how a code gets to him, unless there is nothing to choose from.
 * @param screen the one that asks for the code; a guest who has left it gets none
 * @param offered the restaurant's ways, `AuthVariants` values
 */
export function chooseCodeVariant(
  screen: Pick<ApplicationScreen, 'getNavigationService' | 'isFocused'>,
  offered: readonly number[],
  onChosen: (authVariant: number) => void,
): void {
  if (offered.length === 0) {
    onChosen(AuthVariants.Default);
    return;
  }
  let chosen: number = AuthVariants.Default;
  showComponentBottomSheet(screen.getNavigationService(), CodeVariantsSheet, {
    title: Theme.dictionary.auth.codeVariants.title,
    useDefaultScroll: true,
    offered,
    onChosen: (variant: number) => {
      chosen = variant;
    },
    doOnClose: () => {
      if (chosen === AuthVariants.Default) return;
      setTimeout(() => {
        if (screen.isFocused()) onChosen(chosen);
      }, AFTER_SHEET);
    },
  });
}
