/*
 * Builds queries that narrow the page "solmere-rewards" down by name: one "Tier Benefits" block,
 * one column in it, then the blocks wanted from that column. Other texts are read as single JSON
 * entries.
 */
import { jsonDocument } from './fragments';

/** One column of the benefits on the programme's page. `$column_name` or a text tells which. */
const benefitsColumn = (
  variables: string,
  column: string,
  blocks: string,
) => `query PgPageCollection${variables} {
  pgPageCollection(limit: 1, where: { slug: "solmere-rewards" }) {
    items {
      template {
        ... on TmFlex {
          blocksCollection(limit: 1, where: { name_contains: "Tier Benefits" }) {
            items {
              ... on OrContainer {
                blocksCollection(limit: 1, where: { name_contains: ${column} }) {
                  items { ... on MlColumn { ${blocks} } }
                }
              }
            }
          }
        }
      }
    }
  }
}`;

/**
 * Goes in as `blocks`, so it must be a selection that is valid on `MlColumn`.
 */
const bottomText = `blocksCollection(where: { name_contains: "Bottom Text" }) {
  items { ... on MlRichText { content { json } } }
}`;

/**
 * The column is a variable here, so one text serves every column and the caller must pass
 * `column_name`.
 */
export const GET_REWARD_BENEFIT = benefitsColumn(
  '($column_name: String!)',
  '$column_name',
  `blocksCollection(where: { name_not_contains: "Tier Credits" }) {
    items { ... on OrTable { name rowsCollection { items { content } } } }
  }`,
);

/**
 * The inner quotes make the column a GraphQL string. No variables are declared, so those a caller
 * passes are dropped.
 */
export const GET_REWARD_DISCLAIMER_SVR = benefitsColumn('', '"Column%2"', bottomText);
export const GET_REWARD_DISCLAIMER_MCR = benefitsColumn('', '"Column%1"', bottomText);

export const GET_LEARN_MORE_DETAILS = jsonDocument('Solmere Rewards Learn More');
export const GET_WALLET_CORAL_CARD_NO_HOST = jsonDocument('Wallet Coral Card No Host');
