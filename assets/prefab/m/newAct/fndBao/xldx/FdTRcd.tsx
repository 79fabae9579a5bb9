import { Badge, Btn, DialogPage, view } from '#kit';
import { FdTRcd } from '#s/m/newAct/fndBao/v/store/FdTRcd';
import { Store } from '../com/store';

export default view(FdTRcd, (self) => (
  <DialogPage name="FdTRcd" size={[650, 749]} gap={14}>
    <Store ref={self.grid} size={[590, 570]} />
    <Btn name="take" form="l" text="全部取出" onTap={self.take}>
      <Badge node={self.red} x={106} y={28} active={false} />
    </Btn>
  </DialogPage>
));
