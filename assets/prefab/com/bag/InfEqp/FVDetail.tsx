import { Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { FVDetail } from '#s/com/item/v/FVDetail';
import { FACT, Lacquer } from '../popupParts';

export default view(FVDetail, (self) => (
  <node>
    <Veil opacity={90} with={[use(Tap, { handler: self.colse })]} />
    <Lacquer name="nCont" node={self.nCont} anchor={[0.5, 1]} x={110} width={330} padding={22} gap={2}>
      <node name="nAttr" node={self.nAttr} size={[286, 34]}>
        <Text {...FACT} name="tName" x={-143} />
        <Text role="count" name="tFV" fontSize={22} color="#ffe27a" align="right" x={134} />
      </node>
    </Lacquer>
  </node>
));
