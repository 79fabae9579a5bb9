import { BIG, BigPage, Btn, Card, Picture, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { SYSTReward } from '#s/m/newAct/shenYu/v/altar/SYSTReward';

export default view(SYSTReward, (self) => (
  <BigPage name="SYSTReward" grows="list">
    <Picture src="i/com/vista/moon" height={320}>
      <sprite src="i/m/newAct/shenYu/build/5409" size={[240, 220]} y={-20} />
      <Help name="help" msgId={DOMAIN_RULES.income} x={290} y={126} />
    </Picture>
    <VirtualList
      ref={self.list}
      render={self.renderItem}
      item={<ItemCell side={104} named />}
      lanes={5}
      gap={14}
      inset={14}
      size={[BIG.width, 540]}
      ground={<Card deep />}
    >
      <Text name="tips" node={self.tips} role="heading" text="暂无收益，神坛正在产出中" active={false} />
    </VirtualList>
    <Btn name="btn" form="l" text="领取" onTap={self.claim} />
  </BigPage>
));
