import { prefab } from '#engine/markup';
import { Card, DialogPage, Rich, Row, view } from '#kit';
import { RnkRwd } from '#s/m/boss/v/multi/RnkRwd';

export default view(
  RnkRwd,
  (self) => (
    <DialogPage name="RnkRwd" size={[650, 386]} gap={26}>
      <Card deep size={[560, 160]}>
        <Row node={self.box} gap={20} scale={1.15} />
      </Card>
      <Rich ref={self.lbl_rich} fontSize={24} />
    </DialogPage>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
