import { Check, DialogPage, Rich, view } from '#kit';
import { BDXYZ } from '#s/m/newAct/yqyl/v/BDXYZ';

export default view(BDXYZ, (self) => (
  <DialogPage name="BDXYZ" size={[650, 414]} buttons gap={24}>
    <Rich name="L_Tip" ref={self.L_Tip} width={520} fontSize={24} />
    <Check name="Tog1" ref={self.Tog1} text="不再接受该玩家的请求" onChange={self.block} />
  </DialogPage>
));
