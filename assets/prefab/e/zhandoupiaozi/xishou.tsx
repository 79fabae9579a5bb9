import { wordAndNumber } from './parts';

export default wordAndNumber('xishou', 'combFont', 'shield');
