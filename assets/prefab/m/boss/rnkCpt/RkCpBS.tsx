import { art, DialogPage, Row, Text, view } from '#kit';
import { PartnerPicker } from '#prefab/com/unitPicker';
import { Formation } from '#prefab/m/temPrt/formation';
import { RkCpBS } from '#s/m/boss/rnkCpt/v/RkCpBS';

export default view(RkCpBS, (self) => (
  <DialogPage name="RkCpBS" size={[650, 888]} gap={6}>
    <node name="field" size={[590, 542]}>
      <Formation self={self} scale={590 / 652} />
    </node>
    <Row name="tip" node={self.tip} height={22} gap={6}>
      <sprite src={art('round-help')} size={[24, 24]} />
      <Text role="caption" text="各首领的宠物阵容单独保存，互不影响" />
    </Row>
    <PartnerPicker ref={self.picker} height={244} />
  </DialogPage>
));
