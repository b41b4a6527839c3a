/*
 * Draws one hall: its first photo with buttons over it, then the title and rows for address,
 * phones and working hours. A row or button is left out when the hall has no data for it. The
 * route button hands the hall's coordinates to `openRouteTo`, which deals with its own failures,
 * while the tour button opens a link itself and shows an alert when that fails.
 */
import { StyleSheet, Text, View } from 'react-native';
import { restaurantsTours } from '../../../client/tours';
import { ImageService } from '../../core/ImageService';
import { cleanString } from '../../core/text';
import { alert } from '../../platform/alert';
import { openLink } from '../../platform/links';
import { useAppSelector } from '../../store/hooks';
import { isLandscapeSelector, isPadSelector } from '../../store/selectors';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { SimpleButton } from '../../ui/buttons/SimpleButton';
import { CardView } from '../../ui/widgets/CardView';
import { Image } from '../../ui/widgets/Image';
import { IconView } from '../contacts/IconView';
import type { RestaurantHall } from '../types';
import { openRouteTo } from './openRouteTo';

/** A place where guests are served. */
export function HallCard({ hall, index }: { hall: RestaurantHall; index: number }) {
  const screenWidth = useAppSelector((state) => state.deviceInfo.screen.width);
  // Only a tablet held in landscape gets the extra left margin beside the texts.
  const isWide = useAppSelector((state) => isPadSelector(state) && isLandscapeSelector(state));
  // `Photos` is one text with a path on each line. An empty text splits into one empty string, so
  // `photo` is then empty and no address is built from it.
  const [photo] = hall.Photos.split('\n');
  // Either part may be empty; the row is shown when at least one has text.
  const [firstHours, otherHours] = workingHours(hall.WorkTime);
  const { contacts } = Theme.dictionary;
  const icons = LegacyTheme.icons.restaurantInfo;

  return (
    <CardView
      rootStyle={styles.root}
      style={styles.card}
      cardBorder={{ width: 1, color: getHexOpacity(Theme.uiColors.onCard, 10) }}
    >
      <View>
        <Image
          source={{ uri: photo && new ImageService().getRestaurantPhotoUrl(photo) }}
          index={index}
          style={{ width: '100%', height: screenWidth / 2 }}
        />
        <View style={styles.buttons}>
          <TourButton hallId={hall.ID} />
          {hall.Latitude !== 0 && hall.Longitude !== 0 && (
            <SimpleButton label={contacts.route} onPress={() => openRouteTo(hall)} />
          )}
        </View>
      </View>
      <View style={[styles.info, isWide && styles.wideInfo]}>
        <Text style={styles.title}>{hall.Title}</Text>
        {hall.Address !== '' && (
          <IconView source={icons.address} title={contacts.address} description={hall.Address} />
        )}
        {hall.Phones.length > 0 && (
          <IconView
            source={icons.phone}
            title={contacts.phone}
            phone
            description={hall.Phones.map(({ PhoneNumber, Comment }) => ({
              number: PhoneNumber,
              comment: Comment,
            }))}
          />
        )}
        {(firstHours || otherHours) && (
          <IconView
            source={icons.time}
            title={contacts.workingHours}
            description={[firstHours, otherHours]}
          />
        )}
      </View>
    </CardView>
  );
}

/** The server writes two lines as one text. Without the mark between them there is only the second. */
function workingHours(text: string): [string, string] {
  // In 'зал: 8:00–24:00;доставка: всегда' the mark is at 15, so the parts are characters 0 to 14
  // and those from 16 on. With no mark `end` is -1: the first slice is held to 0 and stays empty,
  // and the second starts at 0 and takes the whole text. Without `Math.max`, a slice to -1 would
  // repeat the text less its last character.
  const end = text.indexOf(';');
  return [cleanString(text.slice(0, Math.max(end, 0))) ?? '', cleanString(text.slice(end + 1)) ?? ''];
}

function TourButton({ hallId }: { hallId: string }) {
  // Tours are listed by hall ID in the client's own settings. A hall that isn't listed, or is
  // listed without a tour, gets no button.
  const tour = Object.hasOwn(restaurantsTours, hallId) ? restaurantsTours[hallId]?.tour : undefined;
  if (!tour) return null;
  const { contacts, warnings } = Theme.dictionary;
  const open = () => openLink(tour).catch(() => alert(warnings.dataTransferError));
  return <SimpleButton label={contacts.online} onPress={open} />;
}

/**
 * Read once when the module loads, whereas the dictionary and the border colour are read anew on
 * each render.
 */
const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  root: { marginHorizontal: sizes.padding, marginBottom: 2 * sizes.padding },
  card: { backgroundColor: colors.background },
  buttons: {
    position: 'absolute',
    right: sizes.padding,
    bottom: sizes.padding,
    flexDirection: 'row',
    gap: sizes.halfPadding,
  },
  info: { padding: sizes.padding, paddingBottom: 0 },
  wideInfo: { marginLeft: 50 },
  title: { ...fonts.bigTitle, fontSize: 20, marginBottom: sizes.padding },
});
