import { Badge, Btn, Card, DialogPage, Picture, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DntItm } from '#s/m/sect/fam/v/DntItm';
import { FamDnt } from '#s/m/sect/fam/v/FamDnt';
import { WellList } from './com/famParts';

const row = view(DntItm, (self) => (
  <Card name="DntItm" size={[574, 128]}>
    <ItemCell ref={self.s_icon} x={-224} />
    <Text ref={self.l_Dname} role="name" align="left" x={-160} y={32} />
    <Text ref={self.l_DDesc} fontSize={20} align="left" x={-160} y={-16} />
    <Btn name="btn_JX" form="s" text="捐献" onTap={self.donate} x={206} y={16}>
      <Badge node={self.red} x={54} y={18} />
    </Btn>
    <Text ref={self.l_HavNum} fontSize={19} x={206} y={-30} />
  </Card>
));

export default view(FamDnt, (self) => (
  <DialogPage name="FamDnt" size={[650, 829]}>
    <Picture src="i/m/sect/fam/top_donate" size={[590, 184]} />
    <WellList ref={self.Scr_list} render={self.renderRow} item={row} size={[590, 550]} />
  </DialogPage>
));
