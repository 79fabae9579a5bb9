import { art, Btn, Card, DialogPage, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { JHTDRw } from '#s/m/fuBen/paTa/v/JHTDRw';

export default view(JHTDRw, (self) => (
  <DialogPage name="JHTDRw" size={[650, 380]} gap={18}>
    <Card deep size={[590, 170]}>
      <ItemRow node={self.nde_rwdCnt} side={92} gap={36} height={126} />
    </Card>
    <node size={[236, 76]}>
      <Btn name="btn_Gain" node={self.btn_Gain} text="领取" form="l" onTap={self.claim} />
      <sprite name="sp_Gain" node={self.sp_Gain} src={art('seal-claimed')} />
    </node>
  </DialogPage>
));
