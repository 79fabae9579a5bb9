import { view } from '#kit';
import { AttrDetail } from '#s/com/v/AttrDetail';
import { AttrPaper } from './attrSheet';

export default view(AttrDetail, (self) => <AttrPaper self={self} />);
