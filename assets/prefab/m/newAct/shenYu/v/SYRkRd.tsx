import { Btn, Card, DialogPage, Row, Tabs, Text, VirtualList, view } from '#kit';
import rankPlace from '#prefab/m/newAct/honrFm/rankPlace';
import { SYRkRd } from '#s/m/newAct/shenYu/dungeon/v/results/SYRkRd';

export default view(SYRkRd, (self) => (
  <DialogPage name="SYRkRd" size={[650, 880]}>
    <Tabs texts={['个人', '仙宗']} tabWidth={200} refs={[self.toggles[0], self.toggles[1]]} onChange={self.choose} />
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={rankPlace}
      size={[592, 590]}
      inset={6}
      ground={<Card deep />}
    />
    <Text node={self.nothing} role="heading" text="暂无排行" />
    <Card size={[592, 84]}>
      <Row x={-120} height={60} gap={12}>
        <Text text="我的排名" />
        <Text ref={self.ownPlace} role="number" fontSize={24} />
        <Text text="积分" />
        <Text ref={self.ownScore} role="number" fontSize={24} />
      </Row>
      <Btn name="claim" node={self.claim} text="领取" width={150} x={206} onTap={self.take} active={false} />
      <Text ref={self.state} x={206} />
    </Card>
  </DialogPage>
));
