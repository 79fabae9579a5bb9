import { art, Btn, Card, COLOR, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { YHFDTp } from '#s/m/newAct/dqd/v/bag/YHFDTp';

export default view(YHFDTp, (self) => (
  <Popup self={self} name="YHFDTp" size={[620, 700]} title="福袋">
    <Card deep size={[560, 250]}>
      <sprite src={art('rays')} color="#ffe08a" size={[380, 240]} />
      <sprite ref={self.bagSp} size={[190, 190]} y={16} />
      <Text name="bagName" ref={self.nameLab} role="heading" y={-98} />
    </Card>
    <Text role="caption" text="必掉与概率掉落的奖励已在角标注明" />
    <Card size={[560, 196]}>
      <ItemRow node={self.cells} wrap side={78} width={530} />
    </Card>
    <Text name="limits" ref={self.limitLab} color={COLOR.greenInk} />
    <Btn name="buy" width={260} onTap={self.buy}>
      <Row gap={6} height={40} y={2}>
        <sprite ref={self.costSp} size={[36, 36]} />
        <Text ref={self.costLab} role="number" fontSize={26} color="#7c3408" />
      </Row>
    </Btn>
  </Popup>
));
