import { DialogPage, Rich, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SYRtDt } from '#s/m/newAct/shenYu/v/report/SYRtDt';

export default view(
  SYRtDt,
  (self) => (
    <DialogPage name="SYRtDt" size={[650, 441]} buttons gap={20}>
      <Rich name="RichDesc" ref={self.RichDesc} fontSize={24} width={560} />
      <ItemRow node={self.prizes} side={92} />
    </DialogPage>
  ),
  { title: '战报' },
);
