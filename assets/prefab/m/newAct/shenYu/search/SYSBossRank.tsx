import { Card, DialogPage, Row, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { SEARCH_RULES } from '#s/m/newAct/shenYu/search/kinds';
import { SYSBossRank } from '#s/m/newAct/shenYu/search/v/SYSBossRank';
import rankItem from './com/SYSBossRankItem';

export default view(SYSBossRank, (self) => (
  <DialogPage
    name="SYSBossRank"
    size={[650, 640]}
    over={<Help name="btn_help" msgId={SEARCH_RULES.ranks} x={262} y={248} />}
  >
    <Row height={40}></Row>
    <VirtualList
      name="ScrollView"
      ref={self.list}
      render={self.renderPlace}
      item={rankItem}
      size={[592, 440]}
      inset={8}
      ground={<Card deep />}
    />
  </DialogPage>
));
