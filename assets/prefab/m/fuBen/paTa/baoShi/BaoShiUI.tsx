import { art, Plate, Text, view } from '#kit';
import { PassedTag } from '#prefab/com/widgets';
import { TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { TBigIt } from '#s/m/fuBen/paTa/v/TBigIt';
import { TowerPage } from '#s/m/fuBen/paTa/v/TowerPage';
import { ART, Tower } from '../parts';

const floor = view(TBigIt, (self) => (
  <node name="TBigIt" size={[620, 150]}>
    <node node={self.body}>
      <node node={self.N_ditu}>
        <sprite src={art('dais')} size={[240, 66]} y={-104} />
      </node>
      <sprite node={self.Sel} src={art('glow')} color="#ffd877" size={[220, 220]} y={16} />
      <node node={self.Ani} y={16} />
      <sprite ref={self.BJ_Ic} src={`${ART}/baoShi/btn_baoshita_guanqia`} y={20} />
      <Plate solid size={[130, 38]} y={-52}>
        <Text ref={self.Name} role="light" />
      </Plate>
      <PassedTag node={self.Pass} x={124} y={20} />
    </node>
  </node>
));

export default view(TowerPage, (self) => <Tower self={self} name="BaoShiUI" backdrop="bg_abyss" floor={floor} />, {
  tower: TOWERTYPE.BAOSHI,
});
