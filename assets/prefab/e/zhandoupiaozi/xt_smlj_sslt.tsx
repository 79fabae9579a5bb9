import { risingWord } from './parts';

export default risingWord();
