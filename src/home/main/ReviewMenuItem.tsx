import type { ComponentProps } from 'react';
import { AppConfigService } from '../../core/AppConfigService';
import { Theme } from '../../theme/Theme';
import { MenuItem } from '../../ui/widgets/MenuItem';

/** Leads to the reviews. Where guests can only write them, it says so. */
export function ReviewMenuItem({ label, ...item }: ComponentProps<typeof MenuItem>) {
  const isForWriting = AppConfigService.getInstance().hideReviewsScreen;
  return <MenuItem {...item} label={isForWriting ? Theme.dictionary.review.submit : label} />;
}
