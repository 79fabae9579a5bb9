import { art, Plate, Text, tappable, view } from '#kit';
import { BosAIn } from '#s/m/boss/v/bosAre/BosAIn';

export default view(BosAIn, (self) =>
  tappable(
    <node name="BosAIn" size={[120, 124]}>
      <sprite node={self.selectSp} src={art('cell-chosen')} size={[122, 128]} color="#ff5a2a" active={false} />
      <sprite ref={self.iconSp} size={[88, 88]} y={10} />
      <sprite node={self.lock} src={art('lock')} y={12} />
      <Plate solid size={[100, 30]} y={-42}>
        <Text ref={self.nickLab} role="light" fontSize={20} />
      </Plate>
    </node>,
    { onTap: self.tapped },
  ),
);
