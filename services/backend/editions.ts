/*
 * Chooses the backend for an edition: 'global' gets the cloud's, any other value the mainland's.
 * Either one is passed through `within` with the same session.
 */
import type { Edition } from '@/shared/domain/edition';
import type { Cloud } from '../cloud';
import type { Session } from '../session/current';
import { cloudBackend } from './cloud/backend';
import { mainlandBackend } from './mainland/backend';
import type { Backend } from './types';
import { within } from './within';

export const backendOf = (edition: Edition, cloud: Cloud, session: Session): Backend =>
  within(session, edition === 'global' ? cloudBackend(cloud, edition, session) : mainlandBackend(cloud, session));
