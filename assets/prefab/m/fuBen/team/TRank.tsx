import { Card, DialogPage, Text, view } from '#kit';
import { Places } from '#prefab/com/ranking';
import { Trank } from '#s/m/fuBen/team/v/Trank';

export default view(Trank, (self) => (
  <DialogPage name="TRank" size={[650, 810]}>
    <Places ref={self.places} size={[590, 646]} />
    <Card size={[590, 72]}>
      <Text text="我的排名：" align="left" x={-272} />
      <Text ref={self.ownPlace} role="number" align="left" x={-160} />
      <Text ref={self.ownRecord} role="number" align="right" x={272} />
    </Card>
  </DialogPage>
));
