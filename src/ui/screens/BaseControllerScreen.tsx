import type { Component } from 'react';
import {
  ApplicationScreen,
  type ApplicationScreenOptions,
  type ApplicationScreenProps,
} from './ApplicationScreen';
import type { BaseController } from './BaseController';

type ControllerClass<Controller, Props, State> = new (
  view: Component<Props, State>,
  goBack: () => void,
) => Controller;

/**
 * A screen whose logic may stand in a controller. The controller hears of every step of the screen's life before the
 * screen does. A screen that has a `screenDidMount` or `screenWillUnmount` of its own keeps that step from it.
 */
export class BaseControllerScreen<
  Props extends ApplicationScreenProps = ApplicationScreenProps,
  State = unknown,
  Controller extends BaseController<Props, State> | undefined = undefined,
> extends ApplicationScreen<Props, State> {
  protected readonly _controller?: NonNullable<Controller>;

  /** The controller is there when the derived screen's fields and constructor come to their turn. */
  constructor(
    props: Props,
    Controller?: ControllerClass<NonNullable<Controller>, Props, State>,
    options?: ApplicationScreenOptions,
  ) {
    super(props, options);
    // A screen without a constructor of its own gets what React passes in this place: a record.
    if (typeof Controller !== 'function') return;
    this._controller = new Controller(this, () => this.goBack());
    // Not from the controller's own constructor: its fields would afterwards be set to what they are declared with.
    this._controller.init();
  }

  getController(): Controller {
    return this._controller as Controller;
  }

  /** After the controller's. */
  childComponentDidMount?(): void;

  override screenDidMount(): void {
    this._controller?.componentDidMount();
    this.childComponentDidMount?.();
  }

  override baseScreenDidUpdate(previousProps: Readonly<Props>, previousState: Readonly<State>): void {
    this._controller?.componentDidUpdate(previousProps, this.props, previousState, this.state);
    this.screenDidUpdate(previousProps, previousState);
  }

  override screenWillUnmount(): void {
    this._controller?.componentWillUnmount();
  }
}
