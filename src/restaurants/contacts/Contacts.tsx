import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { StaticImage } from '../../ui/widgets/StaticImage';
import type { RestaurantContact } from '../types';
import { PhoneText } from './PhoneText';
import { TextLines } from './TextLines';

const LINE_BREAK = /<br\s*\/?>/i;

const phonesOf = (text: string): string[] => [
  ...new Set(text.split(LINE_BREAK).flatMap((line) => line.split(';').map((phone) => phone.trim()))),
];

interface ContactsProps {
  data: RestaurantContact;
  style?: StyleProp<ViewStyle>;
}

/** One of the restaurant's offices. */
export function Contacts({ data, style }: ContactsProps) {
  if (data.Active === false) return null;
  const { contacts } = Theme.dictionary;
  const { address, phone, time, email } = Theme.icons.contacts;
  return (
    <CardView rootStyle={[styles.root, style]} contentStyle={styles.content}>
      {data.Name ? <Text style={styles.name}>{data.Name}</Text> : null}
      <InfoLines icon={address} title={contacts.address} text={data.Address} />
      <InfoLines icon={phone} title={contacts.phones} text={data.ContactPhone} isPhone />
      <InfoLines icon={time} title={contacts.workingHours} text={data.WorkTime} />
      <InfoLines icon={email} title={contacts.email} text={data.ContactEmail} />
    </CardView>
  );
}

interface InfoLinesProps {
  icon: ImageSourcePropType;
  title: string;
  text: string;
  isPhone?: boolean;
}

function InfoLines({ icon, title, text, isPhone }: InfoLinesProps) {
  if (!text) return null;
  return (
    <View style={styles.row}>
      <StaticImage source={icon} color={colors.primary} style={styles.icon} />
      <View style={styles.text}>
        <Text style={fonts.caption}>{`${title}:`}</Text>
        {isPhone ? (
          phonesOf(text).map((phone) => <PhoneText key={phone} phone={phone} style={styles.line} />)
        ) : (
          <TextLines
            lines={text.split(LINE_BREAK).map((line) => line.replace(/^ /, ''))}
            style={styles.line}
          />
        )}
      </View>
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  root: { marginBottom: sizes.padding, marginHorizontal: sizes.padding },
  content: { padding: sizes.padding, gap: sizes.padding },
  name: {
    ...fonts.title,
    fontWeight: 'bold',
    paddingBottom: sizes.halfPadding,
    borderBottomWidth: 1,
    borderColor: colors.onBackground10,
  },
  row: { flexDirection: 'row' },
  icon: { width: 26, height: 26, marginRight: 24 },
  text: { flexShrink: 1 },
  line: { ...fonts.description, color: fonts.title.color, marginTop: sizes.smallPadding },
});
