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
  const [progress, setProgress] = useState<'loading' | 'failed' | 'there'>('loading');
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (progress !== 'loading') return;
    const limit = setTimeout(() => setProgress('failed'), LONGEST_LOAD);
    return () => clearTimeout(limit);
  }, [progress]);

  const { headerTitle, url } = route.params;
  const { basic, warnings } = Theme.dictionary;
  return (
    <View style={styles.screen}>
      <WebView
        key={attempt}
        source={{ uri: url }}
        title={headerTitle}
        allowsBackForwardNavigationGestures
        onLoadEnd={() => setProgress('there')}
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
