import { alert } from '../../platform/alert';
import { openLink } from '../../platform/links';
import { Theme } from '../../theme/Theme';

/** Opens a page of reviews outside the application, or says that it can't. */
export async function openReviewPage(link: string): Promise<void> {
  try {
    await openLink(link);
  } catch {
    const { basic, warnings } = Theme.dictionary;
    alert(basic.error, warnings.cantOpenLink);
  }
}
