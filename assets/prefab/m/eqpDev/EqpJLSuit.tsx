import { Card, DialogPage, Row, Text, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { SUIT_STEPS } from '#s/m/eqpDev/kinds';
import { EqpJLAtt } from '#s/m/eqpDev/v/soul/EqpJLAtt';
import { EqpJLSuit } from '#s/m/eqpDev/v/soul/EqpJLSuit';

export default view(EqpJLSuit, (self) => (
  <DialogPage size={[680, 780]}>
    <Row gap={16}>
      <sprite src="i/m/eqpDev/worn-suit" size={[88, 88]} />
      <Power ref={self.fightV} />
    </Row>
    {SUIT_STEPS.map((_, step) =>
      view(
        EqpJLAtt,
        (block) => (
          <Card size={[620, 124]}>
            <Text ref={block.title} role="heading" y={34} />
            <Row node={block.rows} y={-20} gap={4}>
              <node size={[196, 60]}>
                <sprite name="icon" size={[26, 26]} x={-66} />
                <Text name="value" align="left" x={-46} y={12} />
                <Text name="bonus" fontSize={19} align="left" x={-46} y={-14} />
              </node>
            </Row>
          </Card>
        ),
        { ref: self.blocks[step] },
      ),
    )}
    <Text role="caption" text="同时穿戴指定转数与星级的装备即可激活" />
  </DialogPage>
));
