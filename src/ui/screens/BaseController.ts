import type { Component } from 'react';
import { alert } from '../../platform/alert';

/**
 * The logic of a screen that only draws. It lives exactly as long as the screen. A controller sets up its fields where
 * they are declared, or in `init`.
 */
export class BaseController<Props = unknown, State = unknown> {
  /** As of the last update; nothing before the first one. `getState` always gives the current one. */
  state?: Readonly<State>;

  constructor(
    readonly view: Component<Props, State>,
    readonly goBack: () => void,
  ) {}

  /** What the screen draws with: a drawing asks its controller before the update is told. */
  get props(): Readonly<Props> {
    return this.view.props;
  }

  /** Called as soon as the controller is there, before the screen has a state of its own. */
  init(): void {}

  onComponentDidMount(): void {}
  onComponentDidUpdate(
    _previousProps: Readonly<Props>,
    _props: Readonly<Props>,
    _previousState: Readonly<State>,
    _state: Readonly<State>,
  ): void {}
  onComponentWillUnmount(): void {}

  setState(changes: Partial<State>, callback?: () => void): void {
    this.view.setState(changes as State, callback);
  }

  getState(): Readonly<State> {
    return this.view.state;
  }

  alert(...dialog: Parameters<typeof alert>): void {
    alert(...dialog);
  }

  componentDidMount(): void {
    this.onComponentDidMount();
  }

  componentDidUpdate(
    previousProps: Readonly<Props>,
    props: Readonly<Props>,
    previousState: Readonly<State>,
    state: Readonly<State>,
  ): void {
    this.state = state;
    this.onComponentDidUpdate(previousProps, props, previousState, state);
  }

  componentWillUnmount(): void {
    this.onComponentWillUnmount();
  }
}
