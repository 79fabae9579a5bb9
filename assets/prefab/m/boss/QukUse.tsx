import { Btn, Card, Check, COLOR, DialogPage, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { QukUse } from '#s/m/boss/v/com/QukUse';

export default view(QukUse, (self) => (
  <DialogPage name="QukUse" size={[650, 406]} justify="center" gap={14}>
    <Card deep size={[590, 150]}>
      <ItemCell ref={self.cell} x={-224} />
      <Text ref={self.lbl_tips} width={430} align="left" x={-156} y={22} />
      <Text ref={self.lbl_num} color={COLOR.greenInk} align="left" x={-156} y={-40} />
    </Card>
    <Check name="def_Tog" ref={self.def_Tog} text="本次登录不再提示" />
    <Row gap={60}>
      <Btn name="btn_Cel" tone="paper" text="取消" width={190} leaves onTap={self.colse} />
      <Btn name="btn_Ok" text="使用" width={190} onTap={self.confirm} />
    </Row>
  </DialogPage>
));
