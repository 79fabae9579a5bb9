import { entryBanner } from './parts';

export default entryBanner('诸神相承', 'zbww', '#5fe0c0');
