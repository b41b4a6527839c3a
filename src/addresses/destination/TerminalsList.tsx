import { Text, View } from 'react-native';
import { averageDeliveryTimeSelector } from '../../cart/clientState/selectors';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Divider } from '../../ui/forms/Divider';
import { CardView } from '../../ui/widgets/CardView';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { listStyles } from './listStyles';
import { OrderTypeSectionTitle } from './OrderTypeSectionTitle';
import { TerminalRow } from './TerminalRow';
import type { PointChoice } from './usePointChoice';

interface TerminalsListProps {
  choice: PointChoice;
  inHall?: boolean;
}

/** The points where guests fetch their orders or sit at tables. */
export function TerminalsList({ choice: { points, chosen, choose }, inHall }: TerminalsListProps) {
  const averageTime = useAppSelector(averageDeliveryTimeSelector);
  const { emptyInHallTerminalMessage, emptySelfServiceTerminalMessage } = Theme.dictionary.address;
  return (
    <View>
      <OrderTypeSectionTitle averageTime={averageTime} />
      {points.length === 0 ? (
        <Text style={[listStyles.empty, cardOnOwnGround()]}>
          {inHall ? emptyInHallTerminalMessage : emptySelfServiceTerminalMessage}
        </Text>
      ) : (
        <CardView rootStyle={listStyles.card}>
          <View role="radiogroup">
            {points.map((point, index) => (
              <View key={point.ID}>
                {index > 0 && <Divider />}
                <TerminalRow terminal={point} isChosen={point === chosen} onPress={() => choose(point)} />
              </View>
            ))}
          </View>
        </CardView>
      )}
    </View>
  );
}
