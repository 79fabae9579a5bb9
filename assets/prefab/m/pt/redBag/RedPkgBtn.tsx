import { view } from '#kit';
import { RedPkgBtn } from '#s/m/pt/v/redBag/RedPkgBtn';
import { ChannelButton } from '../poster';

export default view(RedPkgBtn, (self) => (
  <ChannelButton name="RedPkgBtn" icon="red-bag" text="充值红包" onTap={self.open} />
));
