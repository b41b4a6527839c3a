import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

interface DottedLineProps {
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** A thin row of dashes, as long as its place is wide. */
export function DottedLine({ color, style }: DottedLineProps) {
  return (
    <View style={[{ height: 1, overflow: 'hidden' }, style]}>
      <Svg width="100%" height={1}>
        <Line x1={0} y1={0.5} x2="100%" y2={0.5} stroke={color} strokeWidth={1} strokeDasharray="2 2" />
      </Svg>
    </View>
  );
}
