import { art, Card, Text, tappable, view } from '#kit';
import { BsArLy } from '#s/m/boss/v/bosAre/BsArLy';

export default view(BsArLy, (self) =>
  tappable(
    <Card name="BsArLy" deep size={[160, 150]}>
      <sprite node={self.sltSp} src={art('cell-chosen')} size={[160, 150]} color="#ff5a2a" active={false} />
      <sprite src={art('medal-purple')} size={[96, 96]} y={16} />
      <sprite ref={self.iconSp} size={[76, 76]} y={16} />
      <sprite node={self.lock} src={art('lock')} y={16} />
      <sprite ref={self.markSp} x={-44} y={54} />
      <Text ref={self.layerLab} role="heading" fontSize={26} y={-50} />
    </Card>,
    { onTap: self.tapped },
  ),
);
