/*
 * Makes the 632-wide pairing row without the open option.
 */
import { MatchRow } from './matchRow';

export default MatchRow({ name: 'ZSM32It', width: 632 });
