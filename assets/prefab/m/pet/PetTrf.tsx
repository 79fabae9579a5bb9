import { view } from '#kit';
import { PetTrf } from '#s/m/pet/v/recycle/PetTrf';
import { Holders } from './com/tabbed';

export default view(PetTrf, (self) => <Holders name="PetTrf" tabs={self.tabs} count={5} />, {
  BtnStrs: '重置,拆解,放生,回退,转换',
});
