import { art, Btn, DialogPage, Heading, Text, view } from '#kit';
import { PSPRwd } from '#s/m/newAct/fsPass/v/PSPRwd';
import { PrizeWell } from './parts';

export default view(PSPRwd, (self) => (
  <DialogPage name="PSPRwd" size={[650, 750]} gap={12}>
    <Text name="tips" ref={self.tTips} role="heading" fontSize={24} size={[590, 34]} />
    <Heading text="进阶大奖" />
    <PrizeWell holder={self.nItemList} height={214} />
    <Heading text="免费大奖" />
    <PrizeWell holder={self.nItemList1} height={118} />
    <node name="foot" size={[590, 78]}>
      <Btn name="active" node={self.bActive} form="l" width={240} text="立即激活" onTap={self.buy} />
      <sprite name="got" node={self.nGot} src={art('seal-claimed')} scale={0.8} />
    </node>
  </DialogPage>
));
