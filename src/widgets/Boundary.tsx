import { Component, type PropsWithChildren, type ReactNode } from 'react';

interface Props {
  /** Stands in place of what can't be drawn. */
  instead: ReactNode;
  /** When it changes, drawing is tried again. */
  subject?: unknown;
}

/** Keeps a fault in one part of the screen from taking the others along. */
export class Boundary extends Component<PropsWithChildren<Props>, { failed: boolean }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  componentDidUpdate({ subject }: Props) {
    if (this.state.failed && subject !== this.props.subject) this.setState({ failed: false });
  }

  render() {
    return this.state.failed ? this.props.instead : this.props.children;
  }
}
