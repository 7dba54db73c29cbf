import type { Page } from 'playwright-core';

/** Gives one of the answers that the identity provider's page offers. */
export const answerProvider = (page: Page, answer = 'Show my passport') =>
  page.frameLocator('iframe').last().getByText(answer).click();
