import { RoundBtn, view } from '#kit';
import { WinFS1 } from '#m/ui/WinFS1';
import { PlainFrame } from '../../kit/frames';

export default view(WinFS1, (self) => (
  <PlainFrame self={self} name="WinFS1" tone="teal">
    <node name="content1" node={self.content1} pin="parent" />
    <RoundBtn kind="back" node={self.returnBtn} pin={{ left: -10, bottom: -40 }} zIndex={5} active={false} />
  </PlainFrame>
));
