import {Component, type ReactNode} from 'react';

/** Catches what fails while it is drawn: otherwise the whole app would be gone, and in the browser the alert about it too. */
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
