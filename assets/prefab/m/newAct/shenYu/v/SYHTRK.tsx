import { Card, DialogPage, Text, VirtualList, view } from '#kit';
import rankPlace from '#prefab/m/newAct/honrFm/rankPlace';
import { SYHTRK } from '#s/m/newAct/shenYu/dungeon/v/results/SYHTRK';

export default view(SYHTRK, (self) => (
  <DialogPage name="SYHTRK" size={[650, 560]}>
    <VirtualList
      ref={self.list}
      render={self.onRenderList}
      item={rankPlace}
      size={[592, 440]}
      inset={6}
      ground={<Card deep />}
    />
    <Text node={self.nothing} role="heading" text="暂无伤害记录" />
  </DialogPage>
));
