import { asRecord, list, type UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** A link to a review page. */
const reviewLink = (value: unknown) =>
  setting.record(value, (sent) => {
    const link = setting.text(sent.link);
    return link ? { title: setting.text(sent.title) ?? '', link } : undefined;
  });

/** Places with pages for reviews outside. A place without a name or without both pages is no use to a guest. */
function getFeedbackReview(value: unknown) {
  const places = list(value)?.flatMap((entry) => {
    const place = asRecord(entry);
    const title = setting.text(place.title);
    const links = asRecord(place.linkToReviews);
    const google = reviewLink(links.google);
    const yandex = reviewLink(links.yandex);
    return title && google && yandex
      ? [{ title, address: setting.text(place.address) ?? '', linkToReviews: { google, yandex } }]
      : [];
  });
  return places?.length ? places : undefined;
}

const externalLinks = (value: unknown) =>
  list(value)?.flatMap((entry) => {
    const link = asRecord(entry);
    const url = setting.text(link.url);
    if (!url) return [];
    return [
      {
        title: setting.text(link.title) ?? '',
        description: setting.text(link.description),
        url,
        iconName: setting.text(link.iconName),
        iconType: setting.text(link.iconType),
        iconSize: setting.number(link.iconSize),
      },
    ];
  });

/** The home screen, reviews and the cabinet. */
export const homeFields = (sent: UnknownRecord) => ({
  /** Banners are the promotions' own pictures. */
  useSquareBanner: setting.flag(sent.useSquareBanner),
  deliveryButtonTitle: setting.text(sent.deliveryButtonTitle),
  deliveryButtonDescription: setting.text(sent.deliveryButtonDescription),
  mainScreenExternalLinks: externalLinks(sent.mainScreenExternalLinks),
  hideReviews: setting.flag(sent.hideReviews),
  hideReviewsScreen: setting.flag(sent.hideReviewsScreen) || false,
  feedbackReviews: getFeedbackReview(sent.feedbackReviews),
  /** Takes the place of the other ways to reviews. */
  redirectReviews: setting.record(sent.redirectReviews, ({ title, description, link }) =>
    setting.text(link)
      ? { title: setting.text(title), description: setting.text(description), link: setting.text(link) ?? '' }
      : undefined,
  ),
  /** Review pages outside, by restaurant id. */
  linkReviews: setting.textsById(sent.linkReviews) || (false as const),
  emptyReviewText: setting.text(sent.emptyReviewText) || (false as const),

  hideNextRankDescription: setting.flag(sent.hideNextRankDescription) || false,
  customCabinetMessage: setting.text(sent.customCabinetMessage),
  /** Shared with a referral code in place of "$code". */
  referralLinkMessage: setting.text(sent.referralLinkMessage) || (false as const),
  removeBirthdayPresentSectionTitle: setting.flag(sent.removeBirthdayPresentSectionTitle),
  hideZUVADuzozaQRCode: setting.flag(sent.hideZUVADuzozaQRCode),
});
