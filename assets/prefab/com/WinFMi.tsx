import { Btn, view } from '#kit';
import { CANCEL_TEXT } from '#m/ui/ButtonFrame';
import { WinFMi } from '#m/ui/WinFMi';
import { PlainFrame } from '../../kit/frames';

export default view(WinFMi, (self) => (
  <PlainFrame self={self} name="WinFMi" tone="teal">
    <Btn name="cancel" node={self.cancelBtnNode} tone="paper" text={CANCEL_TEXT} pin={{ bottom: -38 }} active={false} />
  </PlainFrame>
));
