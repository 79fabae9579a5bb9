import { DialogPage, Text, view } from '#kit';
import { PrizePlaces } from '#prefab/com/prizeRank';
import { ZQXBB } from '#s/m/newAct/fndBao/v/rank/ZQXBB';

export default view(ZQXBB, (self) => (
  <DialogPage name="ZQXBB" size={[650, 792]} gap={8}>
    <PrizePlaces ref={self.places} size={[590, 670]} />
    <Text ref={self.note} role="caption" />
  </DialogPage>
));
