import { DialogPage, Text, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { Price } from '#prefab/m/shopM/parts';
import { AHBuyT } from '#s/m/newAct/aunHse/v/AHBuyT';

export default view(
  AHBuyT,
  (self) => (
    <DialogPage name="AHBuyT" size={[650, 440]} buttons gap={20}>
      <Text name="desc" ref={self.descLab} fontSize={26} size={[570, 40]} />
      <Price name="cost" text="花费" icon={self.icons[0]} amount={self.amounts[0]} />
      <Price name="refund" node={self.refund} text="返还我的出价" icon={self.icons[1]} amount={self.amounts[1]} />
    </DialogPage>
  ),
  { title: '一口价', btnType: MsgBoxBtnType.Cancel_Confirm },
);
