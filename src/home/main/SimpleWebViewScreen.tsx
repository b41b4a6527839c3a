import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../navigation/routeParams';
import { WebView } from '../../platform/webView';
import { Theme } from '../../theme/Theme';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { Loader } from '../../ui/widgets/Loader';

/** In ms. */
const LONGEST_LOAD = 15_000;

/** A page that the restaurant has added to the home screen. */
export function SimpleWebViewScreen({ route }: ScreenProps<'SIMPLE_WEB_VIEW'>) {
  /** What is late may still come. */
  const [progress, setProgress] = useState<'loading' | 'late' | 'failed' | 'there'>('loading');
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (progress !== 'loading') return;
    const limit = setTimeout(() => setProgress('late'), LONGEST_LOAD);
    return () => clearTimeout(limit);
  }, [progress]);

  // Pages that the guest goes on to speak for themselves.
  const fail = () => setProgress((known) => (known === 'there' ? known : 'failed'));

  const { headerTitle, url } = route.params;
  const { basic, warnings } = Theme.dictionary;
  return (
    <View style={styles.screen}>
      <WebView
        key={attempt}
        source={{ uri: url }}
        title={headerTitle}
        allowsBackForwardNavigationGestures
        onError={fail}
        onHttpError={fail}
        onLoadEnd={() => setProgress((known) => (known === 'failed' ? known : 'there'))}
      />
      {progress !== 'there' && (
        <View style={styles.cover}>
          {progress === 'loading' ? (
            <Loader />
          ) : (
            <ErrorScreen
              message={warnings.networkRequestError}
              buttonText={basic.onceMore}
              onButtonPress={() => {
                setAttempt(attempt + 1);
                setProgress('loading');
              }}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Theme.uiColors.card },
});
