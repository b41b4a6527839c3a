import { memo, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getStringFromSeconds } from '../../theme/dateText';
import { Theme } from '../../theme/Theme';
import { AddressLink } from '../../ui/text/AddressLink';
import { findLinks } from './links';
import type { ApiNotification } from './types';

/** A notification. The addresses in its text can be opened. */
export const NotificationView = memo(function NotificationView({
  notification: { Body, Created, Title },
}: {
  notification: ApiNotification;
}) {
  const parts = useMemo(() => findLinks(Body), [Body]);
  return (
    <View style={styles.card}>
      <Text style={styles.title}>{Title}</Text>
      {parts.length > 0 && (
        <Text style={fonts.description}>
          {parts.map(({ isLink, text }, index) =>
            isLink ? (
              <AddressLink key={text} address={text} style={styles.link}>
                {text}
              </AddressLink>
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text keep their places
              <Text key={index}>{text}</Text>
            ),
          )}
        </Text>
      )}
      <Text style={fonts.caption}>{getStringFromSeconds(Created)}</Text>
    </View>
  );
});

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: {
    gap: sizes.halfPadding,
    padding: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  title: { ...fonts.title, fontWeight: 'bold' },
  link: { textDecorationLine: 'underline' },
});
