import { Btn, DialogPage, Picture, Row, Text, TitlePlate, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MJTXSM } from '#s/m/fuBen/mjtx/v/map/MJTXSM';

export default view(MJTXSM, (self) => (
  <DialogPage name="MJTXSM" size={[650, 600]}>
    <Picture src="i/com/vista/jade" size={[590, 240]}>
      <sprite ref={self.icon} size={[130, 130]} x={140} y={-10} />
      <node node={self.figure} x={140} y={-84} scale={1.5} />
      <TitlePlate label={{ ref: self.eventName }} size={[260, 62]} x={-140} y={60} />
    </Picture>
    <Text ref={self.story} size={[570, 56]} />
    <Row height={84} gap={24}>
      <ItemRow node={self.prizes} />
      <Text ref={self.cost} role="number" />
    </Row>
    <Btn name="confirm" form="l" label={{ ref: self.verb }} onTap={self.confirm} />
  </DialogPage>
));
