import { BigPage, view } from '#kit';
import { XBView } from '#s/m/newAct/fndBao/v/window/XBView';
import { HuntTabs } from './tabs';

export default view(XBView, (self) => (
  <BigPage name="XBView" over={<node name="pageBox" node={self.pageBox} zIndex={-1} />}>
    <HuntTabs ref={self.tabs} />
  </BigPage>
));
