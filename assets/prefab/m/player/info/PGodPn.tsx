import { BigPage, Tabs, view } from '#kit';
import { PGodPn } from '#s/m/player/info/v/beasts/PGodPn';
import { Lacking } from '../com/pageParts';

export default view(PGodPn, (self) => (
  <BigPage
    name="PGodPn"
    over={[
      <node name="bstNod" node={self.bstNod} />,
      <node name="ghoNod" node={self.ghoNod} />,
      <Lacking node={self.noNod} words={self.noLbl} />,
    ]}
  >
    <Tabs
      name="lines"
      texts={['凶兽', 'Zorvan']}
      tabWidth={180}
      refs={[self.selLst[0], self.selLst[1]]}
      onChange={self.onTab}
    />
  </BigPage>
));
