import { CloseHint, Plate, Row, Text, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { StTrn } from '#s/m/pet/v/raise/StTrn';
import { SucTip } from '#s/m/pet/v/raise/SucTip';
import { BonusLines } from './com/bonus';
import { Dais } from './com/parts';

export default view(SucTip, (self) => (
  <Celebration name="SucTip" onTap={self.colse}>
    <sprite name="title" src="i/m/pet/img_zhuanshengchenggong" y={360} />
    <Dais y={20}>
      <node name="figure" node={self.figure} scale={1.4} />
    </Dais>
    <Row gap={2} height={56} y={-84}>
      <Text name="rebirths" ref={self.robLab} role="title" />
      <Text role="title" text="转" />
      <Text name="level" ref={self.levLab} role="title" />
      <Text role="title" text="级" />
    </Row>
    {view(
      StTrn,
      (row) => (
        <Plate solid name="StTrn" size={[360, 104]} y={-180}>
          <BonusLines self={row} role="light" color="#46ff69" />
        </Plate>
      ),
      { ref: self.trnNd },
    )}
    <CloseHint y={-290} />
  </Celebration>
));
