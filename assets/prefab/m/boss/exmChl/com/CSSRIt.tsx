import { placeRow } from './CSPRIt';

export default placeRow(true);
