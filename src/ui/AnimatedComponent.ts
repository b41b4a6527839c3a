import { PureComponent, type ReactNode } from 'react';
import { getSpringAnimation, getTimingAnimation } from './animations';

/** Base of the views that need a class and move. It redraws only for another input or state field. */
export class AnimatedComponent<Props = unknown, State = unknown> extends PureComponent<Props, State> {
  getSpringAnimation = getSpringAnimation;
  getTimingAnimation = getTimingAnimation;

  override render(): ReactNode {
    throw new Error('Override animated component render method');
  }
}
