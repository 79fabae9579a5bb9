/*
 * Shows a row of rewards over one spot that holds a claim button, a hint and a claimed seal.
 */
import { art, Btn, Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { XLBxRd } from '#s/m/fuBen/xlsl/v/XLBxRd';

/**
 * The last three share one centre and would overlap, so each hands its node to self to be switched
 * separately.
 */
export default view(XLBxRd, (self) => (
  <DialogPage name="XLBxRd" size={[650, 370]} gap={18}>
    <Card deep size={[590, 170]}>
      <ItemRow node={self.svCnt} side={92} gap={36} height={126} />
    </Card>
    <node size={[236, 76]}>
      <Btn name="getBtn" node={self.getBtn} text="领取" form="l" onTap={self.take} />
      <Text node={self.tipLab} role="heading" text="通过本关后可开启" />
      <sprite node={self.hadGet} src={art('seal-claimed')} />
    </node>
  </DialogPage>
));
