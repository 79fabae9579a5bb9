import { Btn, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { OneKTn } from '#s/m/pet/v/devour/OneKTn';
import Group from './com/OneKTI';

export default view(OneKTn, (self) => (
  <DialogPage name="OneKTn" size={[650, 790]} gap={8}>
    <node name="columns" size={[584, 32]}>
      <Text role="heading" text="主宠" x={-234} />
      <Text role="heading" text="副宠" x={-44} />
      <Text role="heading" text="结果" x={164} />
    </node>
    <VirtualList ref={self.SV} render={self.onRenderList} item={Group} size={[590, 530]} />
    <Row height={40}>
      <Text text="消耗" />
      <sprite name="currency" ref={self.Itembg} size={[34, 34]} />
      <Text name="CostCount" ref={self.CostCount} role="number" fontSize={23} />
    </Row>
    <Btn name="confirm" text="确定" form="l" onTap={self.confirm} />
  </DialogPage>
));
