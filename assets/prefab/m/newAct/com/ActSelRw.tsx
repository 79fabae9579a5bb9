import { ActSelRw } from '#s/m/newAct/com/v/choice/ActSelRw';
import { choiceDialog } from './choiceParts';

export default choiceDialog(ActSelRw, 'ActSelRw');
