import { BigPage, Tabs, view } from '#kit';
import { KINDS, PPrtnr } from '#s/m/player/info/v/partners/PPrtnr';
import { Lacking } from '../com/pageParts';

export default view(PPrtnr, (self) => (
  <BigPage
    name="PPrtnr"
    over={[<node name="holder" node={self.holder} />, <Lacking node={self.noNod} words={self.noLbl} />]}
  >
    <Tabs name="kinds" texts={Object.values(KINDS).map(({ name }) => name)} tabWidth={102} onChange={self.onTab} />
  </BigPage>
));
