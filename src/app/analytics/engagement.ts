/*
 * Creates the engagement client once, so that its importers share one instance.
 */
import { createEngagement } from '../../../platform/engagement';
import { GetEnvironmentValueOf } from '../environment/environment';

export const engagement = createEngagement(GetEnvironmentValueOf('ENGAGEMENT_URL'));

export const { InboxModule } = engagement;
