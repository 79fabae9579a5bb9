import { Btn, DialogPage, Field, Row, Text, view } from '#kit';
import { ClCrTm } from '#s/m/claWar/v/ClCrTm';

export default view(ClCrTm, (self) => (
  <DialogPage name="ClCrTm" size={[650, 520]} gap={18}>
    <Row gap={20}>
      <sprite src="i/m/claWar/flag" size={[100, 100]} />
      <Field name="nameBox" ref={self.nameBox} width={420} />
    </Row>
    <Field name="declarationBox" ref={self.declarationBox} size={[540, 130]} box={{ multiline: true }} />
    <Row>
      <Text text="消耗" />
      <sprite ref={self.costIcon} size={[34, 34]} />
      <Text ref={self.costLab} role="number" />
    </Row>
    <Btn name="submit" text="创建" form="l" onTap={self.create} />
  </DialogPage>
));
