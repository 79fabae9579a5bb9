import { entryBanner } from './parts';

export default entryBanner('神月降咒', 'bfql', '#6fc8ff');
