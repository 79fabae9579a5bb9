import { Column, DialogPage, view } from '#kit';
import note from '#prefab/m/shenYu/SYNtIt';
import { SYNote } from '#s/m/newAct/shenYu/v/altar/SYNote';

export default view(SYNote, (self) => (
  <DialogPage name="SYNote" size={[650, 400]}>
    <Column name="content" node={self.content}>
      {note}
    </Column>
  </DialogPage>
));
