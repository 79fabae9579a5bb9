import { entryBanner } from '../parts';

export default entryBanner('武圣降临', 'flzt', '#ffc83c');
