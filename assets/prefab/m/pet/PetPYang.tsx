import { view } from '#kit';
import { PYang } from '#s/m/pet/v/raise/PYang';
import { Holders } from './com/tabbed';

export default view(PYang, (self) => <Holders name="PYang" tabs={self.tabs} count={3} />, {
  BtnStrs: '升级,洗炼,转生',
});
