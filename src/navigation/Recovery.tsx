import { Component, type ReactNode } from 'react';

interface RecoveryProps {
  onError: (error: unknown) => void;
  children: ReactNode;
}

/** Keeps an error in a screen from taking away the alert that says so. */
export class Recovery extends Component<RecoveryProps, { isBroken: boolean }> {
  override state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}
