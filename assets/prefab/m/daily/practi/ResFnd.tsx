/*
 * Builds the resource retrieval panel from the shared `findList` layout.
 */
import { FindKind } from '#s/m/daily/ids';
import { findList } from './findList';

export default findList('ResFnd', FindKind.resources);
