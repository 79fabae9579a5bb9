/*
 * Shows the garrison of a mountain seat: figure, name, power and remaining health.
 */
import { Bar, Btn, DialogPage, Picture, Text, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { MthGrd } from '#s/m/sect/montan/v/MthGrd';

/**
 * Fight and quit are both always built and both have node refs, so the controller can show the one
 * that suits whose garrison it is.
 */
export default view(MthGrd, (self) => (
  <DialogPage name="MthGrd" size={[650, 594]}>
    <Picture src="i/m/sect/top_mountains" size={[590, 380]}>
      <node name="figure" node={self.n_Role} scale={0.85} y={-100} />
      <Text ref={self.lbl_Name} role="light" fontSize={26} y={160} />
      <Power ref={self.n_Batle} y={-150} />
    </Picture>
    <Bar ref={self.p_HP} tone="red" label={{ text: '生命' }} />
    <Btn name="b_Fight" node={self.b_Fight} form="l" text="挑战" onTap={self.fight} />
    <Btn name="b_Quit" node={self.b_Quit} form="l" tone="red" text="放弃驻守" onTap={self.giveUp} />
  </DialogPage>
));
