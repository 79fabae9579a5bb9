/*
 * A popup showing the master's title and appointment rewards. The fixed title box reserves 200 by
 * 70 for an animation node that has no size itself.
 */
import { Heading, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SecPrg } from '#s/m/sect/zongm/v/SecPrg';

export default view(SecPrg, (self) => (
  <Popup self={self} name="SecPrg" size={[600, 380]} title="宗主特权" gap={16}>
    <node name="title" size={[200, 70]}>
      <node node={self.n_Ani} scale={1.2} />
    </node>
    <Heading text="就任奖励" line={160} />
    <ItemRow node={self.n_prize} side={98} />
  </Popup>
));
