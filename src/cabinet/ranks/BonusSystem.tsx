import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money, withWholePrices } from '../../core/money';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { ownInk } from '../ownInk';
import { getRankProgress, type RankProgress } from './progress';

/** The share of his orders that the guest gets back, and what he has to order for a greater one. */
export function BonusSystem() {
  const ranks = useAppSelector((state) => state.ranks.ranks);
  const clientRank = useAppSelector((state) => state.ranks.clientRank);
  const isAbsent = useAppSelector((state) => state.cabinet.bonusSystemAbsent);
  if (isAbsent || !clientRank || ranks.length === 0) return null;

  const { backgroundColor, hideNextRankDescription } = AppConfigService.getInstance();
  // On a ground of the restaurant's own the block is a card, with the card's colours.
  const ink = backgroundColor ? undefined : ownInk();
  const progress = getRankProgress(ranks, clientRank);
  const isNextShown = !hideNextRankDescription && progress.next !== undefined;
  const { points, ranks: texts } = Theme.dictionary;
  const [youGet, ofOrders] = points.cashbackDescription;
  return (
    <View style={[styles.block, cardOnOwnGround()]}>
      {isNextShown && (
        <View>
          <View style={styles.titles}>
            <Text style={[styles.title, ink]}>{progress.current?.Title}</Text>
            <Text style={[styles.title, styles.next, ink]}>{progress.next?.Title}</Text>
          </View>
          <View
            role="progressbar"
            aria-label={texts.yourProgress}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(progress.share * 100)}
            style={styles.bar}
          >
            <View style={[styles.done, { width: `${progress.share * 100}%` }]} />
          </View>
        </View>
      )}
      <Text style={[fonts.caption, ink]}>
        {youGet.replace('<PERCENT>', '')}
        <Text style={styles.rank}>{clientRank.Status.Title}</Text>
        {` ${ofOrders}. `}
        {isNextShown && nextRankText(progress, clientRank.Sum)}
      </Text>
      {!progress.next && <Text style={[fonts.caption, ink]}>{`${texts.reachedMaxRank}!`}</Text>}
    </View>
  );
}

function nextRankText({ next }: RankProgress, sum: number): string {
  if (!next) return '';
  const { nextLevelDescription, orderMore, ordersAmount } = Theme.dictionary.ranks;
  const [awaits, fromSum] = nextLevelDescription;
  const missing = next.Benchmark - sum;
  const rest = sum > 0 && missing > 0 ? ` ${orderMore.replace('<PRICE>', () => money(missing))}` : '';
  const offer = `${awaits.replace('<PERCENT>', '')}${next.Title} ${fromSum} ${money(next.Benchmark)}. `;
  return withWholePrices(`${offer}\n${ordersAmount} ${money(sum)}.${rest}`);
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  block: { gap: sizes.halfPadding, backgroundColor: uiColors.card },
  titles: { flexDirection: 'row', justifyContent: 'space-between', gap: sizes.padding, marginBottom: 4 },
  title: { ...fonts.description, flexShrink: 1 },
  next: { textAlign: 'right' },
  bar: {
    height: 4,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: uiColors.divider,
    backgroundColor: uiColors.divider,
    overflow: 'hidden',
  },
  done: { height: 2, backgroundColor: uiColors.button },
  rank: { fontWeight: '700', color: colors.error },
});
