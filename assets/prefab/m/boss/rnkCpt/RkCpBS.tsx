import { DialogPage, view } from '#kit';
import { PartnerPicker } from '#prefab/com/unitPicker';
import { Formation } from '#prefab/m/temPrt/formation';
import { RkCpBS } from '#s/m/boss/rnkCpt/v/RkCpBS';

export default view(RkCpBS, (self) => (
  <DialogPage name="RkCpBS" size={[650, 888]} gap={8}>
    <node name="field" size={[590, 542]}>
      <Formation self={self} scale={590 / 652} />
    </node>
    <PartnerPicker ref={self.picker} height={260} />
  </DialogPage>
));
