import { art, Btn, Column, DialogPage, Row, Strip, Text, view } from '#kit';
import { BatXiL } from '#s/com/v/BatXiL';

export default view(BatXiL, (self) => (
  <DialogPage size={[720, 500]} gap={14}>
    <Row name="levels" gap={40} height={56}>
      <Text name="before" ref={self.lb_beFor} role="heading" fontSize={42} />
      <sprite src={art('arrow')} />
      <Text name="after" ref={self.lb_Next} role="heading" fontSize={48} color="#12a710" />
    </Row>
    <Column name="caps" node={self.node_Content} width={520} gap={6}>
      <Strip name="cap" size={[520, 38]}>
        <Text name="Pry" align="left" x={-230} />
        <Text name="BaseV" role="number" color="#8d4a2c" align="left" x={-30} />
        <sprite src={art('arrow-up')} x={120} />
        <Text name="AddV" role="number" align="left" x={138} />
      </Strip>
    </Column>
    <Btn name="btn_Confir" form="l" width={270} label={{ ref: self.lb_Confir }} onTap={self.onConfirm} />
  </DialogPage>
));
