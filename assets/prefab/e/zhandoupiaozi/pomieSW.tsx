import { wordAndNumber } from './parts';

export default wordAndNumber('leibao', 'buffFont', 'skill');
