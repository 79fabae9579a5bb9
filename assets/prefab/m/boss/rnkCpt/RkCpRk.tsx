import { Card, COLOR, DialogPage, Tabs, Text, VirtualList, view } from '#kit';
import { StripOf } from '#prefab/m/boss/com/strip';
import { RkCpRk } from '#s/m/boss/rnkCpt/v/RkCpRk';
import row from './com/RkCRIt';
import cell, { CELL_SIZE } from './com/RnkCIt';

export default view(RkCpRk, (self) => (
  <DialogPage name="RkCpRk" size={[650, 883]} gap={8}>
    <node name="bosses" size={[590, 124]}>
      <StripOf ref={self.strip} render={self.renderBoss} item={cell} itemSize={CELL_SIZE} scale={0.96} />
    </node>
    <Tabs
      texts={['本期排行', '上期排行']}
      tabWidth={170}
      refs={[0, 1].map((period) => self.tabs[period])}
      onChange={self.onSwitchRank}
    />
    <VirtualList
      ref={self.list}
      render={self.renderRank}
      item={row}
      size={[590, 540]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Text name="empty" node={self.empty} role="heading" color={COLOR.caption} text="虚位以待" active={false} />
    </VirtualList>
    <Card size={[590, 60]}>
      <Text text="我的排名：" align="left" x={-266} />
      <Text name="ownRank" ref={self.ownRank} role="number" align="left" x={-152} />
      <Text text="我的伤害：" align="left" x={20} />
      <Text ref={self.ownDamage} role="number" align="left" x={134} />
    </Card>
  </DialogPage>
));
