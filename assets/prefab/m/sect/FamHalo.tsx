import { Btn, DialogPage, Row, Text, view } from '#kit';
import { FamHalo } from '#s/m/sect/fam/v/FamHalo';

export default view(FamHalo, (self) => (
  <DialogPage name="FamHalo" size={[650, 430]} gap={18}>
    <sprite src="i/m/sect/fam/halo" size={[100, 100]} />
    <Text ref={self.l_name} role="heading" fontSize={34} />
    <Text ref={self.l_attr} role="name" />
    <Row gap={60}>
      <Btn name="btn_C" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="btn_T" text="替换" onTap={self.take} />
    </Row>
  </DialogPage>
));
