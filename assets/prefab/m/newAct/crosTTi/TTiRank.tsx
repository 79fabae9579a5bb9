import { Card, DialogPage, Row, Tabs, Text, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { LADDER_RULES } from '#s/m/newAct/crosTTi/ids';
import { TTiRank } from '#s/m/newAct/crosTTi/v/TTiRank';
import row from './com/TTiRKItm';

export default view(TTiRank, (self) => (
  <DialogPage name="TTiRank" size={[650, 842]} gap={8}>
    <Row gap={60} height={54}>
      <Tabs texts={['排行', '奖励']} refs={self.togConTab} onChange={self.onTab} tabWidth={150} />
      <Help name="btn_Help" msgId={LADDER_RULES.ranking} scale={0.85} />
    </Row>
    <node size={[590, 32]}>
      <Text ref={self.lbl_title1} role="caption" size={[120, 30]} x={-226} />
      <Text ref={self.lbl_title2} role="caption" size={[240, 30]} x={40} />
    </node>
    <VirtualList
      ref={self.src_View}
      render={self.renderRow}
      item={row}
      size={[590, 540]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Text node={self.no_Data} role="heading" text="暂无排行数据" active={false} />
    </VirtualList>
    <Row gap={6} height={34}>
      <Text text="我的排名：" fontSize={22} />
      <Text ref={self.lbl_MyRank} role="number" fontSize={24} />
    </Row>
    <Text ref={self.lbl_Tip} role="caption" fontSize={19} />
  </DialogPage>
));
