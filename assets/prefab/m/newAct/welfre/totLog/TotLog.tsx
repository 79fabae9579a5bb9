import { BIG, BigPage, VirtualList, view } from '#kit';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { TotLIt } from '#s/m/newAct/welfre/v/tasks/TotLIt';
import { TotLog } from '#s/m/newAct/welfre/v/tasks/TotLog';
import { countedRow, Tally } from '../parts';

const row = view(TotLIt, (self) => countedRow(self, 'TotLIt'));

export default view(TotLog, (self) => (
  <BigPage name="TotLog" grows="list" gap={10}>
    <OfferHead time="none" ref={self.head} vista="storm" title="累计登录" line="常来看看，好礼不断" icon={505} />
    <Tally count={self.label} />
    <VirtualList ref={self.scroll} render={self.renderRow} item={row} size={[BIG.width, 666]} />
  </BigPage>
));
