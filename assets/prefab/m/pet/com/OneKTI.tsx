import { art, Card, Row, Text, tappable, view } from '#kit';
import { OneKTI } from '#s/m/pet/v/devour/OneKTI';
import { PetHead } from './parts';

export default view(OneKTI, (self) => (
  <Card name="OneKTI" size={[584, 116]}>
    <PetHead ref={self.MainHead} scale={0.88} x={-234} y={-12} />
    <Text role="heading" fontSize={34} text="+" x={-176} />
    <Row name="secondaries" node={self.FHead} gap={0} x={-44}>
      <node size={[78, 78]}>
        <PetHead scale={0.72} y={-10} />
      </node>
    </Row>
    <sprite src={art('arrow')} scale={0.7} x={94} />
    <PetHead ref={self.JgHead} scale={0.88} x={164} y={-12} />
    {tappable(
      <node name="Bt_DG" size={[70, 100]} x={252}>
        <sprite src={art('check-box')} />
        <sprite name="CheckMark" node={self.CheckMark} src={art('check-mark')} />
      </node>,
      { onTap: self.flip },
    )}
  </Card>
));
