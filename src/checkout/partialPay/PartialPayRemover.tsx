import { StyleSheet, Text, View } from 'react-native';
import { useAppDispatch } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { setPartialPayUsedPoints } from './thunks';

interface PartialPayRemoverProps {
  /** Money that the order lacks for a free delivery because of the points. */
  sumToFreeDelivery?: number;
  /** Money that it lacks to be delivered at all. */
  sumToMinOrder?: number;
  usedPoints: number;
  onChangeManuallyPressed: () => void;
}

/** Offers to lower the points that make the order too small. */
export function PartialPayRemover({
  sumToFreeDelivery,
  sumToMinOrder,
  usedPoints,
  onChangeManuallyPressed,
}: PartialPayRemoverProps) {
  const dispatch = useAppDispatch();
  if (usedPoints <= 0 || (sumToFreeDelivery === undefined && sumToMinOrder === undefined)) return null;

  /** Points and money count one to one. */
  const lowerBy = (missing: number) => () => {
    if (usedPoints > missing) dispatch(setPartialPayUsedPoints(Math.floor(usedPoints - missing)));
  };
  const { lowering } = Theme.dictionary.points;
  return (
    <View style={styles.offers}>
      <Offer
        title={lowering.manual}
        description={lowering.manualDescription}
        onPress={onChangeManuallyPressed}
      />
      {sumToMinOrder !== undefined && (
        <Offer
          title={lowering.forOrder}
          description={lowering.forOrderDescription}
          onPress={lowerBy(sumToMinOrder)}
        />
      )}
      {sumToFreeDelivery !== undefined && (
        <Offer
          title={lowering.forFreeDelivery}
          description={lowering.forFreeDeliveryDescription}
          onPress={lowerBy(sumToFreeDelivery)}
        />
      )}
    </View>
  );
}

interface OfferProps {
  title: string;
  description: string;
  onPress: () => void;
}

function Offer({ title, description, onPress }: OfferProps) {
  const { apply } = Theme.dictionary.basic;
  return (
    <View style={styles.offer}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={fonts.caption}>{description}</Text>
      </View>
      <DefaultButton
        bordered
        small
        label={apply}
        accessibilityLabel={`${apply}: ${title}`}
        onPress={onPress}
        textStyle={styles.button}
      />
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  offers: {
    gap: sizes.padding,
    marginTop: sizes.halfPadding,
    paddingTop: sizes.padding,
    borderTopWidth: 1,
    borderColor: colors.onBackground10,
  },
  offer: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  texts: { flex: 1 },
  title: { ...fonts.description, fontWeight: '400' },
  button: { fontSize: 14 },
});
