import {Component, type ReactNode} from 'react';

/** A screen that fails while it is drawn would take the whole app down, and in the browser the alert about it too. */
export class FatalErrors extends Component<{children: ReactNode}> {
  state = {hasFailed: false};

  static getDerivedStateFromError = () => ({hasFailed: true});

  componentDidCatch(error: Error) {
    // Passes the error on to the global handler, which reports it.
    setTimeout(() => {
      throw error;
    });
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
