import { BIG, BigPage, Plate, Rich, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ChBnRn } from '#s/m/xinFCB/v/offers/ChBnRn';
import line from './com/CBRnIt';

export default view(ChBnRn, (self) => (
  <BigPage name="ChBnRn" grows="list">
    <ActivityHead ref={self.head} src="i/m/xinFCB/banner_chongbangleichong">
      <Plate solid node={self.tipBand} size={[624, 40]} pin={{ bottom: 12 }}>
        <Rich ref={self.tip} role="light" fontSize={20} />
      </Plate>
    </ActivityHead>
    <VirtualList ref={self.list} render={self.renderLine} item={line} size={[BIG.width, 616]} />
    <node name="banner" node={self.banner} size={[BIG.width, 120]} />
  </BigPage>
));
