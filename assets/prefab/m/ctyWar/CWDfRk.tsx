import { DialogPage, Strip, Text, VirtualList, view } from '#kit';
import { CWDfRk } from '#s/m/ctyWar/v/CWDfRk';
import row from './com/CWDRIt';

const COLUMNS = { 排名: -242, 玩家: -104, 击败: 36, 奖励: 182 };

export default view(CWDfRk, (self) => (
  <DialogPage name="CWDfRk" size={[640, 780]} gap={8}>
    <Strip size={[576, 40]}>
      {Object.entries(COLUMNS).map(([text, x]) => (
        <Text text={text} x={x} />
      ))}
    </Strip>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[580, 580]} gap={4}>
      <Text node={self.empty} role="heading" text="争夺尚未开始，虚位以待" active={false} />
    </VirtualList>
    <Strip size={[576, 52]}>
      <Text text="我的排名：" align="right" x={-130} />
      <Text name="myRank" ref={self.myRank} role="number" align="left" x={-126} />
      <Text text="我的击败：" align="right" x={170} />
      <Text name="myKills" ref={self.myKills} role="number" align="left" x={174} />
    </Strip>
  </DialogPage>
));
