import { art, Card, DialogPage, Picture, Plate, Rich, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { PetLas } from '#s/m/player/info/v/lines/PetLas';

export default view(PetLas, (self) => (
  <DialogPage name="PetLas" size={[650, 588]}>
    <Picture src="i/m/grade/top_ember" size={[590, 290]}>
      <sprite src={art('rays')} size={[280, 230]} color="#ffe6a0" y={50} />
      <ItemCell ref={self.Bg} side={104} y={62} />
      <Plate solid size={[220, 40]} y={-24}>
        <Text name="ItmName" ref={self.ItmName} role="count" fontSize={24} />
      </Plate>
      <Power ref={self.zlnd} y={-98} />
    </Picture>
    <Row>
      <Text text="已使用" fontSize={24} />
      <Rich name="Ric_TS" ref={self.Ric_TS} fontSize={24} />
    </Row>
    <Card deep size={[590, 140]}>
      <Attrs ref={self.pry_Node} width={560} />
      <Text name="no_Node" node={self.no_Node} role="caption" fontSize={22} text="尚未使用丹药，暂无属性加成" />
    </Card>
  </DialogPage>
));
