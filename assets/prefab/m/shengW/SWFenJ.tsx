import { Btn, DialogPage, view } from '#kit';
import { PickGrid } from '#prefab/com/pickYield';
import { SWFenJ } from '#s/m/newAct/shengW/v/SWFenJ';

export default view(
  SWFenJ,
  (self) => (
    <DialogPage name="SWFenJ" size={[700, 900]} gap={10}>
      <PickGrid ref={self.pick} height={684} />
      <Btn name="BtnFenj" node={self.takeButton} form="l" text="分解" onTap={self.submit} />
    </DialogPage>
  ),
  { title: '分解' },
);
