import { DialogPage, VirtualList, view } from '#kit';
import { OwnLine } from '#prefab/m/arena/parts';
import { RkGift } from '#s/m/match/jjc/v/RkGift';
import row from './com/CptRRI';

export default view(RkGift, (self) => (
  <DialogPage name="RkGift" size={[650, 866]} gap={8}>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[590, 690]} gap={4} />
    <OwnLine place={self.own} />
  </DialogPage>
));
