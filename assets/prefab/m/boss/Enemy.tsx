import { Column, DialogPage, Text, VirtualList, view } from '#kit';
import { Enemy } from '#s/m/boss/v/records/Enemy';
import row from './com/EnyItm';

export default view(Enemy, (self) => (
  <DialogPage
    name="Enemy"
    size={[650, 750]}
    over={
      <Column node={self.empty} gap={16} active={false}>
        <sprite src="i/m/boss/peace" />
        <Text role="caption" fontSize={24} text="暂无仇人，一路太平" />
      </Column>
    }
  >
    <VirtualList ref={self.list} render={self.render} item={row} size={[590, 660]} gap={6} />
  </DialogPage>
));
