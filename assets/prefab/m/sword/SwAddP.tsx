import { Plate, Rich, view } from '#kit';
import { AttrPaper } from '#prefab/com/widget/attrSheet';
import { SwAddP } from '#s/m/swordH/v/SwAddP';

export default view(SwAddP, (self) => (
  <AttrPaper self={self}>
    <Plate solid name="master" node={self.master} size={[440, 44]} active={false}>
      <Rich name="skinAttr" ref={self.skinAttr} fontSize={21} />
    </Plate>
  </AttrPaper>
));
