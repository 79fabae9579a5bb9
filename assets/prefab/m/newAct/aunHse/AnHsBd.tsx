import { Card, DialogPage, Row, Text, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { AnHsBd } from '#s/m/newAct/aunHse/v/AnHsBd';

export default view(
  AnHsBd,
  (self) => (
    <DialogPage name="AnHsBd" size={[650, 560]} buttons gap={12}>
      <Card deep size={[570, 250]}>
        <ItemCell ref={self.rwdBox} side={112} x={-190} y={14} />
        <Text name="name" ref={self.nameLab} role="name" fontSize={22} size={[180, 30]} x={-190} y={-70} />
        {['当前价格', '本次加价', '我的出价'].map((caption, index) => (
          <Row name={`price${index}`} anchor={[0, 0.5]} height={40} gap={8} x={-40} y={64 - 64 * index}>
            <Text text={caption} fontSize={25} />
            <sprite ref={self.icons[index]} size={[36, 36]} />
            <Text ref={self.amounts[index]} role="number" fontSize={28} />
          </Row>
        ))}
      </Card>
      <Text name="tip" ref={self.tipLab} role="caption" fontSize={21} size={[570, 30]} />
    </DialogPage>
  ),
  { title: '竞价', btnType: MsgBoxBtnType.Cancel_Confirm },
);
