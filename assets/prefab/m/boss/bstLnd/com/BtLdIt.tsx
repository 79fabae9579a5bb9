import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { BtLdIt } from '#s/m/boss/v/bstLnd/BtLdIt';

export default view(BtLdIt, (self) =>
  tappable(
    <node name="BtLdIt" size={[124, 150]}>
      <sprite node={self.sltMark} src={art('cell-chosen')} size={[128, 154]} color="#ff5a2a" active={false} />
      <sprite src={art('medal-blue')} size={[96, 96]} y={22} />
      <sprite ref={self.bossSp} size={[76, 76]} y={22} />
      <Text ref={self.nameLab} role="light" fontSize={19} y={-8} />
      <Plate solid size={[116, 46]} y={-46}>
        <Text ref={self.stateLab} role="light" fontSize={18} lineHeight={20} size={[96, 42]} />
      </Plate>
      <Badge node={self.RD} x={40} y={56} active={false} />
    </node>,
    { onTap: self.clk },
  ),
);
