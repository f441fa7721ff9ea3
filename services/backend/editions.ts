import type { Cloud } from '../cloud';
import type { Edition } from '@/shared/domain/edition';
import { cloudBackend } from './cloud/backend';
import { mainlandBackend } from './mainland/backend';
import type { Backend } from './types';

export const backendOf = (edition: Edition, cloud: Cloud): Backend =>
  edition === 'global' ? cloudBackend(cloud, edition) : mainlandBackend(cloud);
