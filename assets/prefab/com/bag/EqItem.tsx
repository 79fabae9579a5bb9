import { art, Text, view } from '#kit';
import { EqItem } from '#s/com/v/EqItem';
import { ItemCell } from './BgItem';

export default view(EqItem, (self) => (
  <node name="EqItem" size={[110, 122]}>
    <sprite name="kuang" ref={self.kuang} src={art('cell-0')} size={[92, 92]} y={15} />
    <sprite name="icon" ref={self.iconSp} src={art('lock')} y={15} />
    <ItemCell node={self.itemNd} ref={self.cell} side={92} y={15} />
    <Text name="name" ref={self.nameLb} role="name" fontSize={19} size={[110, 26]} y={-47} />
  </node>
));
