import { Btn, Card, DialogPage, Rich, view } from '#kit';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { AtTop, ButtonBadge } from '#prefab/m/grade/marks';
import { CirTFd } from '#s/m/circle/v/CirTFd';
import { StepCost } from './pieces';

export default view(CirTFd, (self) => (
  <DialogPage name="CirTFd" size={[650, 560]}>
    <Card size={[590, 136]}>
      <SkillCell name="sk_2" ref={self.skill} x={-226} />
      <Rich name="RichDesc" ref={self.RichDesc} align="left" width={440} x={-164} />
    </Card>
    <Attrs name="LayoutPry" ref={self.LayoutPry} width={590} />
    <StepCost ref={self.cost}>
      <Btn name="BtnFind" node={self.bondBtn} form="l" text="认主" onTap={self.on_find_clicked}>
        <ButtonBadge node={self.red} on={236} />
      </Btn>
    </StepCost>
    <AtTop node={self.SpriteFull} text="认主圆满" />
  </DialogPage>
));
