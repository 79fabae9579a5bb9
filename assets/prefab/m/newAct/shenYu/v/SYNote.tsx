import { DialogPage, Scroll, view } from '#kit';
import note from '#prefab/m/shenYu/SYNtIt';
import { SYNote } from '#s/m/newAct/shenYu/v/altar/SYNote';

export default view(SYNote, (self) => (
  <DialogPage name="SYNote" size={[650, 400]}>
    <Scroll centred content={self.content} size={[590, 324]}>
      {note}
    </Scroll>
  </DialogPage>
));
