import { view } from '#kit';
import { WinFSm } from '#m/ui/WinFSm';
import { FootButtons, PlainFrame } from '../../kit/frames';

export default view(WinFSm, (self) => (
  <PlainFrame self={self} name="windowFrameSmall" tone="red">
    <FootButtons self={self} />
  </PlainFrame>
));
