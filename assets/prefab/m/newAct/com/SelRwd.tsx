import { SelRwd } from '#s/m/newAct/com/v/choice/SelRwd';
import { choiceDialog } from './choiceParts';

export default choiceDialog(SelRwd, 'SelRwd');
