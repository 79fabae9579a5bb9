import { Card, Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { WshPev } from '#s/m/newAct/fndBao/v/wish/WshPev';
import row from './com/WshPvI';

export default view(WshPev, (self) => (
  <Popup self={self} name="WshPev" size={[600, 820]} title="心愿一览">
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[540, 690]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <Text ref={self.note} role="caption" text="选为心愿后，每次抽取获得该奖励的概率" />
  </Popup>
));
