import { Card, DialogPage, Rich, Text, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SwrdCJ } from '#s/m/swordH/v/SwrdCJ';

export default view(
  SwrdCJ,
  (self) => (
    <DialogPage size={[650, 498]} buttons>
      <Text text="拆解后图录退回一步，并返还：" fontSize={24} />
      <Card deep size={[570, 210]}>
        <ItemCell ref={self.cell} side={104} y={26} />
        <Rich name="name" ref={self.words} fontSize={24} y={-58} />
      </Card>
    </DialogPage>
  ),
  { title: '图录拆解', btnType: MsgBoxBtnType.Close_Cancel_Confirm },
);
