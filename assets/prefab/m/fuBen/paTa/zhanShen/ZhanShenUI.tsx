import { art, TitlePlate, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PassedTag } from '#prefab/com/widgets';
import { TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { TowerPage } from '#s/m/fuBen/paTa/v/TowerPage';
import { ZSBigIt } from '#s/m/fuBen/paTa/v/ZSBigIt';
import { Tower } from '../parts';

const floor = view(ZSBigIt, (self) => (
  <node name="ZSBigIt" size={[620, 242]}>
    <node name="ani" y={-76}>
      <sprite src={art('dais')} size={[300, 82]} y={-6} />
      <node node={self.Ani} />
      <node node={self.PlayerNode} scale={0.7} />
    </node>
    <TitlePlate name="Name_b" tone="red" size={[190, 62]} scale={0.85} x={-210} y={-20} label={{ ref: self.Name }} />
    <ItemRow node={self.RewNode} side={76} x={215} y={-20} />
    <PassedTag node={self.Pass} x={200} y={-20} />
  </node>
));

export default view(TowerPage, (self) => <Tower self={self} name="ZhanShenUI" backdrop="bg_ember" floor={floor} />, {
  tower: TOWERTYPE.ZHANSHENG,
  floorsAbove: 1,
});
