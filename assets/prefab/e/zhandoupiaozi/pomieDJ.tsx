import { wordAndNumber } from './parts';

export default wordAndNumber('pomie', 'buffFont', 'skill');
