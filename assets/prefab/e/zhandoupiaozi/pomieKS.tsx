import { wordAndNumber } from './parts';

export default wordAndNumber('kuosan', 'buffFont', 'skill');
