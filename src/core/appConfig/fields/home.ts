import { list, type UnknownRecord } from '../../outsideData';
import { flag, number, record, text, textsById } from './values';

/** A link to a review page. */
const reviewLink = (value: unknown) =>
  record(value, (sent) => {
    const link = text(sent.link);
    return link ? { title: text(sent.title) ?? '', link } : undefined;
  });

/** Places with pages for reviews outside. A place without a name or without both pages is no use to a guest. */
function getFeedbackReview(value: unknown) {
  const places = list(value)?.flatMap((entry) => {
    const place = record(entry, (sent) => sent);
    const title = text(place?.title);
    const linkToReviews = record(place?.linkToReviews, (links) => ({
      google: reviewLink(links.google),
      yandex: reviewLink(links.yandex),
    }));
    const { google, yandex } = linkToReviews ?? {};
    return title && google && yandex
      ? [{ title, address: text(place?.address) ?? '', linkToReviews: { google, yandex } }]
      : [];
  });
  return places?.length ? places : undefined;
}

const externalLinks = (value: unknown) =>
  list(value)?.flatMap((entry) => {
    const link = record(entry, (sent) => sent);
    const url = text(link?.url);
    if (!link || !url) return [];
    return [
      {
        title: text(link.title) ?? '',
        description: text(link.description),
        url,
        iconName: text(link.iconName),
        iconType: text(link.iconType),
        iconSize: number(link.iconSize),
      },
    ];
  });

/** The home screen, reviews and the cabinet. */
export const homeFields = (sent: UnknownRecord) => ({
  /** Banners are the promotions' own pictures. */
  useSquareBanner: flag(sent.useSquareBanner),
  deliveryButtonTitle: text(sent.deliveryButtonTitle),
  deliveryButtonDescription: text(sent.deliveryButtonDescription),
  mainScreenExternalLinks: externalLinks(sent.mainScreenExternalLinks),
  hideReviews: flag(sent.hideReviews),
  hideReviewsScreen: flag(sent.hideReviewsScreen) || false,
  feedbackScreenEnabled: flag(sent.feedbackScreenEnabled) || false,
  feedbackReviews: getFeedbackReview(sent.feedbackReviews),
  /** Takes the place of the other ways to reviews. */
  redirectReviews: record(sent.redirectReviews, ({ title, description, link }) =>
    text(link) ? { title: text(title), description: text(description), link: text(link) ?? '' } : undefined,
  ),
  /** Review pages outside, by restaurant id. */
  linkReviews: textsById(sent.linkReviews) || (false as const),
  emptyReviewText: text(sent.emptyReviewText) || (false as const),

  hideNextRankDescription: flag(sent.hideNextRankDescription) || false,
  customCabinetMessage: text(sent.customCabinetMessage),
  /** Shared with a referral code in place of "$code". */
  referralLinkMessage: text(sent.referralLinkMessage) || (false as const),
  removeBirthdayPresentSectionTitle: flag(sent.removeBirthdayPresentSectionTitle),
  hideZUVADuzozaQRCode: flag(sent.hideZUVADuzozaQRCode),
});
