/*
 * Makes the 632-wide pairing row with the open option set.
 */
import { MatchRow } from './matchRow';

export default MatchRow({ name: 'ZSM32I', open: true, width: 632 });
