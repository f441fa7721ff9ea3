/*
 * Runs the source checks alone and hands their unfinished promise to `conclude`.
 */
import { checkSources } from './checkSources';
import { conclude } from './tally';

void conclude(checkSources());
