import type { ContentCta } from '../../app/records/content';
import type { ContentEntry } from './entries';

/** Nothing looks such an id up; it only keeps buttons apart. */
export const randomCtaId = () => `{${Math.random().toString(36).slice(2)}}`;

/** The button of a card whose tickets are sold elsewhere. */
export const ticketCta = ({ cta, link }: ContentEntry): ContentCta => ({
  title: cta?.name || 'Buy Tickets',
  cta_type: 'Primary',
  target: cta?.href || link?.href || '',
  target_type: 'Link',
});

/** A button of a details page that opens the link's URL. */
export const linkCta = (
  cta_type: ContentCta['cta_type'],
  title: string,
  link: Pick<ContentEntry, 'href' | 'actionType'> = {},
): ContentCta => ({
  sitecore_id: randomCtaId(),
  title,
  cta_type,
  target: link.href || '',
  target_product_type: '',
  target_type: 'Link',
  action_type: link.actionType || '',
});
