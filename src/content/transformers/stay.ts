/*
 * Builds the room record whose only real content is the title, the product type and the features
 * read from rich text lists. Features come from the first template block that holds rich texts,
 * and everything else is the empty room or a placeholder.
 */
import type { ContentCta, FeatureRoomContent, RoomFeature } from '../../app/records/content';
import { blocksOf, type ContentEntry, present, type RichTextNode } from '../shared/entries';
import { named } from '../shared/named';
import { emptyRoom } from './rooms';

/**
 * Each recursion of bulletTexts consumes one step of this path, and nodes of another type at that
 * depth are skipped with all they contain. Thus a list nested in a list item is ignored.
 */
const PATH_TO_TEXT = ['unordered-list', 'list-item', 'paragraph', 'text'];

/** One text for each run: a bullet that is bold in part gives several. */
const bulletTexts = (node: RichTextNode | null | undefined, [type, ...deeper] = PATH_TO_TEXT): string[] =>
  present(node?.content)
    .filter(({ nodeType }) => nodeType === type)
    .flatMap((child) => (deeper.length > 0 ? bulletTexts(child, deeper) : child.value || []));

/** Of several blocks with rich texts only the first one is read. */
export function extractFeatures(page: ContentEntry | undefined): RoomFeature[] {
  const texts = blocksOf(page?.template)
    .map((block) => blocksOf(block).filter(({ content }) => content?.json?.content))
    .find(({ length }) => length > 0);
  // The name of a rich text is repeated as the caption of each of its texts: 'Suite' with two
  // bullets gives two features.
  return (texts ?? []).flatMap(({ name, content }) =>
    bulletTexts(content?.json).map((feature) => ({ caption: name ?? '', feature })),
  );
}

/**
 * A function, so that ctas and mobile_ctas get objects of their own.
 */
const placeholder = (): ContentCta => ({
  sitecore_id: '{}',
  title: '',
  cta_type: 'Primary',
  target: '',
  target_product_type: '',
  target_type: 'Link',
});

/** A missing page gives a room without features. */
const featureRoom = (page: ContentEntry | undefined): FeatureRoomContent => ({
  ...emptyRoom(),
  category: '',
  digital_key_card: '',
  features: { features_set_title: '', features: extractFeatures(page) },
  sitecore_id: '{}',
  title: page?.title || '',
  product_type: page?.productType || '',
  hotel_id: '',
  reference_id: '',
  ctas: [placeholder()],
  mobile_ctas: [placeholder()],
});

export const transformRoomFeatureSVR = named('Error transforming room features:', featureRoom);
export const transformRoomFeatureMCR = transformRoomFeatureSVR;
