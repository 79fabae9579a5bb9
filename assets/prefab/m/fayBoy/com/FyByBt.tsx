import type { NodeProps } from '#engine/markup';
import { Btn, Card, Column, Heading, place, Row, Text, use, view } from '#kit';
import { Attrs, Cost, NeedCell } from '#prefab/com/growth';
import Sweet from '#prefab/com/prop/PetPrp';
import { FullMark } from '#prefab/com/skinParts';
import { SmoothBar } from '#prefab/com/widgets';
import { PetPrp } from '#s/com/v/PetPrp';
import { FyByBt } from '#s/m/fayBoy/v/FyByBt';

const BLOCK = [652, 264] as const;

function Condition({ width = 400, ...props }: NodeProps) {
  return (
    <node name="condition" size={[width, 46]} {...props}>
      <Text name="LabelDesc" align="left" x={-width / 2} />
      <Btn name="LabelGo" text="前往" tone="jade" form="s" width={100} x={width / 2 - 50} />
    </node>
  );
}

export default view(FyByBt, (self) => (
  <Column name="FyByBt" size={[652, 412]} gap={6}>
    <Card height={142}>
      <Heading label={{ ref: self.titleLb }} y={46} />
      <Attrs ref={self.pryNd} width={620} anchor={[0.5, 1]} y={24} />
    </Card>
    <node name="actNd" node={self.actNd} size={BLOCK}>
      <Card deep height={180} y={42}>
        <Column name="actCond" node={self.actCond} gap={6} x={-104}>
          <Condition width={380} />
        </Column>
        <Text role="heading" text="或" x={130} />
        <NeedCell ref={self.actItm} x={232} />
      </Card>
      <Btn name="btnAct" node={self.btnAct} form="l" text="激活" onTap={self.onActivate} y={-94} />
    </node>
    <node name="levNd" node={self.levNd} size={BLOCK}>
      <Text name="lvLb" ref={self.lvLb} role="heading" x={-274} y={110} />
      <SmoothBar ref={self.progNd} width={520} x={44} y={110} />
      <Row gap={36} y={20}>
        {[0, 1, 2].map((slot) =>
          place(Sweet, { name: `item${slot + 1}`, with: [use(PetPrp, { ref: self.exDNd[slot] })] }),
        )}
      </Row>
      <Row name="noFull" node={self.noFull} gap={50} y={-94}>
        <Btn name="btnone" node={self.btnone} form="l" tone="jade" text="升级" onTap={self.onUseOne} />
        <Btn name="btnoneKey" node={self.btnoneKey} form="l" text="一键升级" onTap={self.onUseAll} />
      </Row>
      <Condition name="pryNoLv" node={self.pryNoLv} y={-94} />
      <FullMark node={self.ndFull} text="已满级" y={-94} />
    </node>
    <node name="gradeNd" node={self.gradeNd} size={BLOCK}>
      <node name="noFullG" node={self.noFullG}>
        <Card deep height={180} y={42}>
          <Column gap={4}>
            <Text name="stages" ref={self.stagesLb} role="heading" fontSize={38} />
            <Cost ref={self.propNd} />
            <Condition name="gdPryNd" node={self.gdPryNd} width={350} />
          </Column>
        </Card>
        <Btn name="btnGUp" node={self.btnGUp} form="l" text="进阶" onTap={self.onStageUp} y={-94} />
      </node>
      <FullMark node={self.ndFullG} text="已满阶" />
    </node>
  </Column>
));
