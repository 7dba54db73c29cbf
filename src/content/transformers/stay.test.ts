/*
 * Checks the room features end to end: each case publishes a page through contentPages, fetches
 * FEATURE_ROOM and compares the whole record. The suite runs for both site codes, which must give
 * equal results. The rich text nodes built by hand cover shapes with several text runs, an empty
 * run and a nested list.
 */
import { bulletList, container, type Entry, entry, flexPage } from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const cta = {
  sitecore_id: '{}',
  title: '',
  cta_type: 'Primary',
  target: '',
  target_product_type: '',
  target_type: 'Link',
};
/**
 * The complete expected record. Since toEqual compares the full object, a new field with a value
 * in the transformer has to be added here too.
 */
const record = (title: string, features: object[]) => ({
  room_type_code: '',
  room_type_codes: [],
  category: '',
  digital_key_card: '',
  features_title: '',
  features: { features_set_title: '', features },
  room_exploring_options_title: '',
  video_link: '',
  room_floor_plan_title: '',
  room_floor_plan_image: '',
  room_virtual_tour_title: '',
  room_virtual_tour_link: '',
  sitecore_id: '{}',
  title,
  mobile_page_title: '',
  description: '',
  short_description: '',
  product_type: '',
  hotel_id: '',
  reference_id: '',
  carousel_content: [],
  ctas: [cta],
  mobile_ctas: [cta],
});

const node = (nodeType: string, ...content: object[]) => ({ nodeType, content });
const text = (value: string) => ({ nodeType: 'text', value });
/**
 * This list sits directly in a list item, where only paragraphs are read, so 'Inner' must not turn
 * up among the features.
 */
const innerList = node('unordered-list', node('list-item', node('paragraph', text('Inner'))));
/**
 * Three runs in one paragraph: the empty one is dropped, and the other two become separate
 * features, with the leading space of ' with tub' kept.
 */
const tub = node('paragraph', text('Marble bath'), text(''), text(' with tub'));
const partlyBold = { json: node('document', node('unordered-list', node('list-item', tub, innerList))) };

describe.each(['SVR', 'MCR'])('the amenities of a room of %s', (siteCode) => {
  const load = (...blocks: Entry[]) => {
    contentPages([flexPage({ title: 'Summit Suite', slug: 'rooms/summit-suite' }, ...blocks)]);
    return fetchContent('FEATURE_ROOM', { slug: 'rooms/summit-suite' }, siteCode);
  };
  const list = (name: string, content: object) => entry('MlRichText', name, { content });

  it('are the bullets of the first block that has texts', async () => {
    // The pictures block has no rich text and is passed over, and the last block comes too late.
    // The Description block has texts but is expected to be absent, and extractFeatures compares
    // no names, so that block has to be gone before the transformer runs.
    const blocks = [
      container('Description', list('Elsewhere', bulletList('Not a feature'))),
      container('ROOM FEATURES > Pictures', entry('OrModal', 'Plan')),
      container('ROOM FEATURES', list('Suite', bulletList('King bed', 'Sea view')), list('Bath', partlyBold)),
      container('MORE ROOM FEATURES', list('Late', bulletList('Too late'))),
    ];
    expect(await load(...blocks)).toEqual(
      record('Summit Suite', [
        { caption: 'Suite', feature: 'King bed' },
        { caption: 'Suite', feature: 'Sea view' },
        { caption: 'Bath', feature: 'Marble bath' },
        { caption: 'Bath', feature: ' with tub' },
      ]),
    );
  });

  it('are none where there are no texts or no page', async () => {
    expect(await load(container('ROOM FEATURES'))).toEqual(record('Summit Suite', []));
    expect(await fetchContent('FEATURE_ROOM', { slug: 'gone' }, siteCode)).toEqual(record('', []));
  });
});
