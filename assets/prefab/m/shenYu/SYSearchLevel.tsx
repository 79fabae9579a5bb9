import { Bar, BigPage, Btn, Card, Heading, Picture, Plate, Row, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { targetRow } from '#prefab/m/newAct/shenYu/search/rows';
import { SYSearchLevel } from '#s/m/newAct/shenYu/search/v/SYSearchLevel';

export default view(SYSearchLevel, (self) => (
  <BigPage name="SYSearchLevel" grows="picture" gap={12}>
    <Picture src="i/com/top/heaven" height={380}>
      <sprite src="i/m/newAct/shenYu/search/compass" y={66} scale={1.5} />
      <Plate solid size={[420, 92]} y={-124}>
        <Text ref={self.levelLabel} role="title" fontSize={28} y={20} />
        <Bar ref={self.expBar} tone="amber" size={[360, 24]} y={-20} label={{ ref: self.expLabel }} />
      </Plate>
    </Picture>
    <Card name="next" height={178}>
      <Text ref={self.nextLabel} role="heading" y={60} />
      <Row height={98} y={-22} gap={24}>
        <ItemRow node={self.rewards} side={98} />
      </Row>
      <Btn
        name="btn_rewards"
        node={self.btn_rewards}
        form="s"
        text="等级奖励"
        onTap={self.openRewards}
        x={250}
        y={58}
      />
    </Card>
    <Heading text="探索任务" />
    <VirtualList ref={self.tasks} render={self.renderTask} item={targetRow([640, 104])} size={[652, 340]} gap={10} />
  </BigPage>
));
