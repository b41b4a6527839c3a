import { SingleAdd } from '../cart/SingleAdd';
import type { ApplicationScreenProps } from '../ui/screens/ApplicationScreen';

/** In ms from the success to the screen's closing. */
const CLOSE_DELAY = 1000;

interface Controller<State> {
  readonly props: Readonly<ApplicationScreenProps>;
  readonly goBack: () => void;
  setState(changes: Partial<State>): void;
}

/**
 * `SingleAdd` for a screen with a controller.
 * @param isAddingField says in the screen's state that the dish is on its way into the cart
 */
export const singleAddOf = <State>(controller: Controller<State>, isAddingField: keyof State): SingleAdd =>
  new SingleAdd(
    {
      setAdding: (isAdding) => controller.setState({ [isAddingField]: isAdding } as Partial<State>),
      isInFront: () => controller.props.navigation?.isFocused() ?? false,
      close: controller.goBack,
    },
    CLOSE_DELAY,
  );
