import { DialogPage, Strip, Text, VirtualList, view } from '#kit';
import { OwnLine } from '#prefab/m/arena/parts';
import { JJCRk } from '#s/m/match/jjc/v/JJCRk';
import row from './com/CpRDIt';

export default view(JJCRk, (self) => (
  <DialogPage name="JJCRk" size={[650, 866]} gap={8}>
    <Strip size={[590, 40]}>
      <Text text="排名" x={-220} />
      <Text text="玩家" />
      <Text text="战力" x={210} />
    </Strip>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[590, 644]} gap={2} />
    <OwnLine place={self.own} />
  </DialogPage>
));
