import { art, Btn, Text, Veil, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SYSJDJ } from '#s/m/newAct/shenYu/v/season/SYSJDJ';

export default view(SYSJDJ, (self) => (
  <node name="SYSJDJ">
    <Veil opacity={228} />
    <sprite src={art('rays')} size={[760, 760]} color="#ffd877" opacity={150} y={90} />
    <Text role="title" text="赛季首次加入奖励" y={360} />
    <sprite name="img_di" src="i/m/newAct/shenYu/img_xiangzidi" />
    <sprite name="img_gaizi" node={self.img_gaizi} src="i/m/newAct/shenYu/img_xiangzigai" y={62} />
    <ItemRow name="layout" node={self.layout} side={92} gap={26} onDark y={-220} />
    <Btn name="Btn" node={self.Btn} form="l" text="收下" y={-350} active={false} onTap={self.claim} />
  </node>
));
