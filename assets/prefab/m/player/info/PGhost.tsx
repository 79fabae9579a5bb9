import { BigPage, Row, Tabs, view } from '#kit';
import { PGhost } from '#s/m/player/info/v/zorvan/PGhost';
import Head from '../com/PGhItm';
import { TabRoom } from '../com/pageParts';

export default view(PGhost, (self) => (
  <BigPage
    name="PGhost"
    grows="room"
    gap={6}
    over={[<node name="ghost" node={self.ghost} />, <node name="weapon" node={self.weapon} />]}
  >
    <TabRoom />
    <Row name="topList" node={self.topList}>
      {Head}
    </Row>
    <node name="room" size={[652, 762]} />
    <Tabs name="sides" texts={['Zorvan', '灵武']} tabWidth={160} refs={[self.Tog1, self.Tog2]} onChange={self.onTab} />
  </BigPage>
));
