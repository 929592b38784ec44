import { Component, createContext, type ReactNode } from 'react';

/** What to do about an error that a part of the app met while it was drawn. */
export const OnError = createContext<(error: unknown) => void>(() => {});

interface RecoveryProps {
  /** Draws its part once more after an error: the alert that says so may be the very one that failed. */
  again?: boolean;
  children: ReactNode;
}

/** Keeps an error in one part from taking away the others, and the alert that says so. */
export class Recovery extends Component<RecoveryProps, { isBroken: boolean }> {
  static override contextType = OnError;
  override state = { isBroken: false };
  private hasTried = false;

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    (this.context as (error: unknown) => void)(error);
    if (!this.props.again || this.hasTried) return;
    this.hasTried = true;
    this.setState({ isBroken: false });
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}
