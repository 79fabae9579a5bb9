import { lastingWord } from './parts';

export default lastingWord('xuanyun');
