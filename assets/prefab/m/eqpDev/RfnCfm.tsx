import { Check, DialogPage, Text, view } from '#kit';
import { RfnCfm } from '#s/m/eqpDev/v/wash/RfnCfm';

export default view(RfnCfm, (self) => (
  <DialogPage size={[700, 350]} buttons>
    <Text fontSize={25} width={620} text={'当前装备有橙色或橙色以上的属性将被洗炼，\n是否继续？'} />
    <Check name="toggle" text="本次登录不再提示" ref={self.toggle} />
  </DialogPage>
));
