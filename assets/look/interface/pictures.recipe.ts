import { CAPTIONS } from './captions.list';
import { sprites } from './paint';
import { PICTURES } from './pictures.list';

export default [...sprites('', PICTURES), ...sprites('e/prefab/zhandoupiaozi/zhandouimg/', CAPTIONS)];
