import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { logFailure } from '@/platform/logFailure';

interface DrawnProps extends PropsWithChildren {
  /** The record that is drawn. Another one in the same place gets its own try. */
  of?: unknown;
  /** What stands there when it can't be drawn; otherwise nothing. */
  instead?: ReactNode;
}

interface DrawnState {
  of?: unknown;
  isBroken: boolean;
}

/** React takes the whole app from the screen when one part can't be drawn. With this, an odd record is left out and the rest stays. */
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
