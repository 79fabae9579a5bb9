import { DialogPage, Line, VirtualList, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { WZZBRI } from '#s/m/arena/v/king/WZZBRI';
import { WZZBRk } from '#s/m/arena/v/king/WZZBRk';
import { rankRow } from './firstRows';

export default view(WZZBRk, (self) => (
  <DialogPage name="WZZBRk" size={[650, 816]} gap={8}>
    <VirtualList ref={self.list} render={self.renderRow} item={rankRow} size={[590, 620]} gap={0} />
    <Line width={590} />
    {part(rankRow, WZZBRI, self.own)}
  </DialogPage>
));
