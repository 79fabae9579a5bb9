import { view } from '#kit';
import { PetCrd } from '#s/m/pet/v/codex/PetCrd';
import { Holders } from './com/tabbed';

export default view(PetCrd, (self) => <Holders name="PetCrd" tabs={self.tabs} count={2} />, { BtnStrs: '图鉴,合成' });
