import { art, Btn, Card, DialogPage, Scroll, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { LevelRow } from '#s/m/newAct/shenYu/search/v/LevelRow';
import { SYSLevelReward } from '#s/m/newAct/shenYu/search/v/SYSLevelReward';

const row = view(LevelRow, (self) => (
  <Card name="LevelRow" size={[572, 124]}>
    <Text ref={self.levelLabel} role="heading" x={-236} />
    <Scroll node={self.list} horizontal size={[320, 108]} x={-28}>
      <ItemRow node={self.items} side={98} gap={6} />
    </Scroll>
    <Btn node={self.btn} form="s" text="领取" onTap={self.claim} x={214} />
    <Text ref={self.progress} role="caption" x={214} />
    <sprite name="taken" node={self.taken} src={art('seal-claimed')} scale={0.7} x={214} />
  </Card>
));

export default view(SYSLevelReward, (self) => (
  <DialogPage name="SYSLevelReward" size={[650, 880]}>
    <VirtualList
      ref={self.scroll_list}
      render={self.onRenderItem}
      item={row}
      size={[592, 790]}
      inset={8}
      ground={<Card deep />}
    />
  </DialogPage>
));
