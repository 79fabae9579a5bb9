import { Btn, Card, DialogPage, Gap, Row, Text, view } from '#kit';
import { SceQut } from '#s/com/SceQut';

export default view(SceQut, (self) => (
  <DialogPage size={[650, 415]}>
    <Card deep size={[570, 190]}>
      <Text text="您当前正在" fontSize={24} y={66} />
      <Text name="scene" ref={self.sceneN} role="name" fontSize={34} size={[520, 46]} y={22} />
      <Text text="是否离开当前场景？" fontSize={24} y={-42} />
    </Card>
    <Gap size={4} />
    <Row gap={56}>
      <Btn name="cancel" node={self.cancelBtn} form="l" width={220} tone="paper" text="取消" />
      <Btn name="confirm" node={self.Confirm} form="l" width={220} text="确定" />
    </Row>
  </DialogPage>
));
