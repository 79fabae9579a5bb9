import { view } from '#kit';
import { AttrPaper } from '#prefab/com/widget/attrSheet';
import { StrSkTp } from '#s/m/xingtu/v/StrSkTp';

export default view(StrSkTp, (self) => <AttrPaper self={self} />);
