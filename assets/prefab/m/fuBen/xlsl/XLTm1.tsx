/*
 * Wraps the shared partner picker in a dialog and adds one confirm button.
 */
import { Btn, DialogPage, view } from '#kit';
import { PartnerPicker } from '#prefab/com/unitPicker';
import { XLTm1 } from '#s/m/fuBen/xlsl/v/XLTm1';

/**
 * The button has no fixed text; its caption is set through self.verb.
 */
export default view(XLTm1, (self) => (
  <DialogPage name="XLTm1" size={[650, 824]}>
    <PartnerPicker ref={self.picker} height={650} />
    <Btn name="confirm" form="l" label={{ ref: self.verb }} onTap={self.confirm} />
  </DialogPage>
));
