import { view } from '#kit';
import { DYXXBtn } from '#s/m/pt/v/vesk/DYXXBtn';
import { ChannelButton } from '../poster';

export default view(DYXXBtn, (self) => (
  <ChannelButton name="DYXXBtn" icon="subscribe" text="订阅有礼" onTap={self.open} />
));
