import { Card, DialogPage, VirtualList, view } from '#kit';
import row from '#prefab/m/com/ScrRwd';
import { SYAchR } from '#s/m/newAct/shenYu/dungeon/v/results/SYAchR';

export default view(SYAchR, (self) => (
  <DialogPage name="SYAchR" size={[650, 780]}>
    <VirtualList
      ref={self.ListV}
      render={self.onRenderList}
      item={row}
      size={[592, 660]}
      inset={6}
      gap={6}
      ground={<Card deep />}
    />
  </DialogPage>
));
