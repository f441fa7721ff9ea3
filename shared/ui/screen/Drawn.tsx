import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { logFailure } from '@/platform/logFailure';

interface DrawnProps extends PropsWithChildren {
  /** The record that is drawn. When another record takes its place, this tries to draw again. */
  of?: unknown;
  /** Drawn when the children can't be drawn. Without it, nothing is drawn then. */
  instead?: ReactNode;
}

interface DrawnState {
  of?: unknown;
  isBroken: boolean;
}

/**
 * Leaves out children that can't be drawn, for instance because of an unusual record. Without this component,
 * React would remove the whole app from the screen.
 */
export class Drawn extends Component<DrawnProps, DrawnState> {
  state: DrawnState = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  static getDerivedStateFromProps = ({ of }: DrawnProps, state: DrawnState) => (of === state.of ? null : { of, isBroken: false });

  componentDidCatch(error: unknown) {
    logFailure('Something could not be drawn', error);
  }

  render() {
    return this.state.isBroken ? this.props.instead : this.props.children;
  }
}
