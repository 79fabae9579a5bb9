import { view } from '#kit';
import { ArrTip } from '#s/com/v/ArrTip';
import { AttrPaper } from './attrSheet';

export default view(ArrTip, (self) => <AttrPaper self={self} />);
