import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { jsExceptionHandler } from '../core/reporting/crashes';
import { Theme } from '../theme/Theme';
import { ErrorScreen } from '../ui/widgets/ErrorScreen';

interface DrawingGuardProps {
  children: ReactNode;
}

/** An exception while drawing would leave an empty page. This reports it and lets the guest begin anew. */
export class DrawingGuard extends Component<DrawingGuardProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(exception: unknown): void {
    jsExceptionHandler(exception);
  }

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.screen}>
        <ErrorScreen
          sosButton
          message={Theme.dictionary.warnings.unknownErrorOccurred}
          onButtonPress={() => this.setState({ hasFailed: false })}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Theme.colors.background } });
