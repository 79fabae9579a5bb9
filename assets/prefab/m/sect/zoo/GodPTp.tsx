import { Card, COLOR, DialogPage, Text, VirtualList, view } from '#kit';
import { GodPTp } from '#s/m/sect/zoo/v/pop/GodPTp';
import row from './com/GdPTIt';

export default view(GodPTp, (self) => (
  <DialogPage
    name="GodPTp"
    size={[650, 900]}
    over={<Text node={self.nothing} role="heading" color={COLOR.caption} text="暂无记录" active={false} />}
  >
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[590, 780]}
      gap={6}
      inset={10}
      ground={<Card deep />}
    />
  </DialogPage>
));
