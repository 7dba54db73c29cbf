import type { RewardBenefitGroup, RewardDisclaimerRow } from '../../app/records/content';
import {
  blocksOf,
  type ContentEntry,
  itemsOf,
  present,
  type RichTextNode,
  type TableCell,
  type TableRow,
} from '../shared/entries';
import { named } from '../shared/named';
import { readBlock, readRichText } from '../shared/richText';

/** The blocks of the column that the document asked for. */
const columnOf = (page: ContentEntry | undefined) => {
  const [container] = blocksOf(page?.template);
  return blocksOf(blocksOf(container)[0]);
};

const taggedValue = <Value extends string | boolean>(Value: Value) => ({
  Type: typeof Value === 'string' ? ('Text' as const) : ('Boolean' as const),
  Value,
  Attributes: {},
});

const withoutBoldMarks = (text: string) => text.replace(/(?<!\*)\*\*(.+?)\*\*(?!\*)/g, '$1');

/** Editors type some benefits as numbers. */
const textOf = (cell: TableCell | undefined) => String(cell?.text ?? '');

/** Reads what each tier gets in one row: a text or a tick. */
function readRow({ content }: TableRow) {
  const [Label, Coral, Pearl, Onyx] = [0, 1, 2, 3].map((place) => {
    const text = textOf(content?.[place]);
    return taggedValue(text ? withoutBoldMarks(text) : Boolean(content?.[place]?.item));
  });
  const title = textOf(content?.[0]);
  return {
    Title: title,
    Description: title,
    Attributes: {},
    Fields: { Label, Layout: taggedValue('dots'), Coral, Pearl, Onyx },
  };
}

const headerRow = (title: string) => ({
  Title: 'Header',
  Description: title,
  Attributes: {},
  Fields: {
    Label: taggedValue(title),
    Layout: taggedValue('dots'),
    Coral: taggedValue('Coral'),
    Pearl: taggedValue('Pearl'),
    Onyx: taggedValue('Onyx\n'),
  },
});

export const transformRewardBenefitsTable = named(
  'transformRewardBenefitsTable',
  (page: ContentEntry | undefined): RewardBenefitGroup[] =>
    columnOf(page)
      // The notes under the benefits are in a column too.
      .filter(({ __typename }) => __typename === 'OrTable')
      .map(({ name, rowsCollection }) => {
        const title = name?.split('>').at(-1)?.trim() ?? '';
        const rows = itemsOf(rowsCollection).map(readRow);
        return { Title: title, Description: title, Items: [headerRow(title), ...rows] };
      }),
);

/** Empty paragraphs are skipped but still use up a number: the tables refer to the notes by number. */
export const transformRewardBenefitsDisclaimer = named(
  'transformRewardBenefitsDisclaimer',
  (page: ContentEntry | undefined): RewardDisclaimerRow[] =>
    present(columnOf(page)[0]?.content?.json?.content).flatMap((block, place) => {
      const text = readBlock(block);
      if (!text) return [];
      const Fields = { Position: taggedValue(String(place + 1)), Description: taggedValue(text) };
      return [{ Title: '', Description: '', Attributes: {}, Fields }];
    }),
);

/** The plain text of a whole rich-text document, without its links. */
export const transformRichText = named('transformRichText', (document: RichTextNode) =>
  readRichText({ json: document }, { join: '\n', withoutLinks: true, keepEmptyParagraphs: true }),
);
