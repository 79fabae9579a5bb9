import { entryBanner } from './parts';

export default entryBanner('万剑灭日', 'flzt', '#ffc83c');
