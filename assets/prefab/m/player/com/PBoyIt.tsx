import { art, Plate, Text, tappable, view } from '#kit';
import { PBoyIt } from '#s/m/player/info/v/boys/PBoyIt';
import { Tag } from './pageParts';

export default view(PBoyIt, (self) =>
  tappable(
    <node name="PBoyIt" size={[112, 128]}>
      <sprite ref={self.sp_bg} size={[92, 92]} y={16} />
      <sprite ref={self.sp_icon} size={[78, 78]} y={16} />
      <sprite name="nde_slt" node={self.nde_slt} src={art('cell-chosen')} size={[100, 100]} y={16} />
      <sprite ref={self.sp_qua} scale={0.6} x={-36} y={52} />
      <Text ref={self.lbl_jie} role="count" fontSize={18} align="right" x={42} y={48} />
      <Text ref={self.lbl_lv} role="count" fontSize={18} align="right" x={42} y={-16} />
      <Tag name="nde_act" node={self.nde_act} text="未激活" y={16} />
      <Plate solid size={[112, 30]} y={-48}>
        <Text ref={self.lbl_name} role="count" fontSize={19} />
      </Plate>
    </node>,
    { onTap: self.onTap },
  ),
);
