import { Card, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Head } from '#prefab/com/widgets';
import { PlaceMark } from '#prefab/m/arena/parts';
import { TTiRKItm } from '#s/m/newAct/crosTTi/v/TTiRKItm';

export default view(TTiRKItm, (self) => (
  <Card name="TTiRKItm" size={[574, 96]}>
    <PlaceMark medal={self.sp_Rank} text={self.lbl_Rank} x={-226} />
    <node name="n_User" node={self.n_User}>
      {tappable(<Head ref={self.n_Head} side={70} x={-130} />, { onTap: self.openCard })}
      <Text ref={self.lbl_Name} role="name" fontSize={22} align="left" size={[240, 32]} x={-80} />
      <Text ref={self.n_FV} role="number" fontSize={20} align="right" size={[190, 30]} x={272} />
    </node>
    <ItemRow node={self.n_Prize} side={72} x={60} />
  </Card>
));
