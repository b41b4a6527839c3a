import { StyleSheet, Text, View } from 'react-native';
import Drawing from 'react-native-qrcode-svg';
import { byLightness } from '../../theme/shades';
import { Theme } from '../../theme/Theme';

interface QRCodeProps {
  /** What the code says. */
  value: string;
  /** Marks a code that is good for nothing. */
  error?: boolean;
  size?: number;
}

export function QRCode({ value, error, size = 180 }: QRCodeProps) {
  return (
    <View style={styles.code}>
      <Drawing
        value={value}
        size={size}
        color={dark}
        backgroundColor={light}
        // Scanners look for a light edge, which the card gives unless it is dark itself.
        quietZone={light === uiColors.card ? 0 : EDGE}
        // Too long a text has no code.
        onError={() => undefined}
      />
      {error && (
        <View style={styles.band}>
          <Text style={fonts.bigTitle}>ERROR</Text>
        </View>
      )}
    </View>
  );
}

const EDGE = 20;

const { fonts, sizes, uiColors } = Theme;

/** Many scanners don't read light on dark. */
const [dark, light] = byLightness(uiColors.onCard, uiColors.card);

const styles = StyleSheet.create({
  code: { alignItems: 'center', justifyContent: 'center' },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingVertical: sizes.padding,
    backgroundColor: uiColors.card,
  },
});
