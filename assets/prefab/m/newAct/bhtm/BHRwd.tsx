import { Btn, Card, DialogPage, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { BHRwd } from '#s/m/newAct/bhtm/v/BHRwd';

export default view(BHRwd, (self) => (
  <DialogPage name="BHRwd" size={[650, 758]} gap={12}>
    <VirtualList
      ref={self.list}
      render={self.render}
      item={<ItemCell side={98} named />}
      lanes={5}
      gap={10}
      inset={14}
      ground={<Card deep />}
      size={[590, 520]}
    />
    <Text role="caption" text="领取后进入下一层" />
    <Btn name="confirm" form="l" text="全部领取" onTap={self.colse} />
  </DialogPage>
));
