import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { BossHd } from '#s/m/boss/v/com/BossHd';

export default view(BossHd, (self) =>
  tappable(
    <node name="BossHd" size={[120, 136]}>
      <sprite node={self.select} src={art('cell-chosen')} size={[122, 138]} color="#ff5a2a" active={false} />
      <sprite ref={self.spr_bg} src={art('medal-red')} size={[104, 104]} y={10} />
      <sprite ref={self.spr_hd} size={[82, 82]} y={10} />
      <sprite node={self.lck_nde} src={art('lock')} y={10} />
      <Plate node={self.clock} size={[76, 26]} y={10} active={false}>
        <Text ref={self.leftT} role="count" fontSize={18} />
      </Plate>
      <Plate node={self.nBg_nde} solid size={[92, 30]} y={-48}>
        <Text ref={self.lbl_name} role="light" fontSize={19} />
      </Plate>
      <sprite node={self.battle} src="i/m/boss/fighting" x={-24} y={52} active={false} />
      <Badge node={self.redDot_node} x={40} y={50} active={false} />
    </node>,
    { onTap: self.tapped },
  ),
);
