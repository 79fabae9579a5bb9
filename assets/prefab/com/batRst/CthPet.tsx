import { art, Btn, Picture, Row, Text, view } from '#kit';
import { CthPet } from '#s/m/result/v/pet/CthPet';
import { Hanging, Sheet, TapVeil, TITLE_Y } from './parts';

export default view(CthPet, (self) => (
  <node name="CthPet">
    <TapVeil onTap={self.onClose} />
    <Hanging y={TITLE_Y + 40}>
      <Sheet>
        <Picture src="i/com/vista/jade" size={[590, 350]}>
          <node name="node_anim" node={self.node_anim} y={10}>
            <sprite name="sp_fail" node={self.sp_fail} src="i/m/com/settle/escaped" />
          </node>
          <sprite name="node_diPan" node={self.node_diPan} src={art('dais')} scale={0.8} y={-112} />
          <node name="node_module" node={self.node_module} scale={1.5} y={-96} />
        </Picture>
        <Row name="node_tip" height={48} gap={14}>
          <Text name="lbl_resultTip1" ref={self.lbl_resultTip1} role="heading" fontSize={34} />
          <Text name="lbl_resultTip2" ref={self.lbl_resultTip2} role="name" fontSize={32} />
        </Row>
        <Btn name="node_btnConfirm" form="l" label={{ ref: self.lblConfirm }} onTap={self.onClose} />
      </Sheet>
    </Hanging>
    <node name="title" y={TITLE_Y + 40}>
      <sprite src={art('crest')} y={60} />
      <sprite src="i/m/com/settle/bg_jiesuan2" />
      <sprite name="node_resultTip" ref={self.node_resultTip} y={6} />
    </node>
  </node>
));
