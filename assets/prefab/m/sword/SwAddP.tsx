import { view } from '#kit';
import { AttrPaper } from '#prefab/com/widget/attrSheet';
import { SwAddP } from '#s/m/swordH/v/SwAddP';

export default view(SwAddP, (self) => <AttrPaper self={self} />);
