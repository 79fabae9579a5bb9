import { DialogPage, Picture, Text, VirtualList, view } from '#kit';
import { JCRwd } from '#s/m/arena/topCpt/v/JCRwd';
import row from './com/JCRIt';

export default view(JCRwd, (self) => (
  <DialogPage name="JCRwd" size={[650, 806]} gap={8}>
    <Picture src="i/com/top/moon" size={[590, 170]}>
      <sprite src="i/m/arena/prizes" size={[96, 96]} />
    </Picture>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[590, 520]} gap={8} />
    <Text ref={self.LaDes} />
  </DialogPage>
));
