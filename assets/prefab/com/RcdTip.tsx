import { Card, Check, DialogPage, Rich, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { RcdTip } from '#s/com/v/RcdTip';

export default view(
  RcdTip,
  (self) => (
    <DialogPage size={[650, 410]} buttons gap={4}>
      <Card deep size={[570, 176]}>
        <Rich name="question" ref={self.tipTxt} width={520} fontSize={25} lineHeight={36} />
      </Card>
      <Check name="tog" text="本次登录不再提示" ref={self.tog} />
    </DialogPage>
  ),
  { btnType: MsgBoxBtnType.Close_Cancel_Confirm },
);
