import { art, Badge, Btn, Card, Rich, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TagRIt } from '#s/m/boss/v/world/TagRIt';

export default view(TagRIt, (self) => (
  <Card name="TagRIt" size={[586, 164]}>
    <Text ref={self.lbl_desc} role="name" fontSize={24} align="left" x={-276} y={52} />
    <Rich ref={self.lbl_pro} x={198} y={40} />
    <ItemRow node={self.node_rwd} side={88} anchor={[0, 0.5]} x={-266} y={-22} />
    <Btn name="btn_rec" node={self.btn_rec} text="领取" width={146} x={198} y={-22} onTap={self.claim}>
      <Badge node={self.rdNod} x={62} y={24} />
    </Btn>
    <sprite node={self.red_nde} src={art('seal-claimed')} x={198} y={-22} />
  </Card>
));
