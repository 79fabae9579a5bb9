import { art, Badge, BigPage, Btn, Card, Check, Heading, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PetCln } from '#s/m/pet/v/raise/PetCln';
import { Talents } from './com/figures';
import { Stage } from './com/stage';

export default view(PetCln, (self) => (
  <BigPage name="PetCln" grows="picture" gap={10}>
    <Stage self={self} src="i/com/top/sea" />
    <Heading text="资质与成长" />
    <Talents ref={self.talents} />
    <node name="foot" size={[652, 300]}>
      <node name="CanUpNd" node={self.CanUpNd}>
        <Text role="caption" fontSize={20} text="资质与成长全部洗满后，继续洗炼有几率变异" y={134} />
        <Row gap={50} height={160} y={32}>
          {[0, 1].map((at) => (
            <node name={`item${at}`} node={self.choices[at]} size={[130, 160]}>
              <ItemCell named ref={self.cells[at]} y={14} />
              <sprite name="selKuang" src={art('cell-chosen')} size={[98, 98]} y={29} />
              <Text name="count" ref={self.counts[at]} role="number" y={-66} />
            </node>
          ))}
        </Row>
        <Btn name="wash" node={self.Bt_Xl} text="洗炼" form="l" onTap={self.wash} y={-100}>
          <Badge name="img_hongdian" x={104} y={28} active={false} />
        </Btn>
        <Check name="autoBuy" text="自动购买" ref={self.btnABy} onChange={self.onAutoBuy} x={220} y={-100} />
      </node>
      <Card deep name="Tipes" node={self.Tipes} size={[652, 160]} active={false}>
        <Text role="heading" text="已达最终形态，资质与成长均已洗满" />
      </Card>
    </node>
  </BigPage>
));
