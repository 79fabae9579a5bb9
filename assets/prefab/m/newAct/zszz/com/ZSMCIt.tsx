/*
 * Shows one slot of the quarter's tree: a narrow player view with a round label over the head.
 */
import { Plate, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { ZSMCIt } from '#s/m/newAct/zszz/v/knock/ZSMCIt';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';

/**
 * A slimmer layout for the class ZSTopIt. SpNull is an empty node, so the class has something to
 * switch while nothing is drawn for a vacant place.
 */
const top = view(ZSTopIt, (self) => (
  <node name="top" size={[78, 150]} with={[use(Tap, { handler: self.openCard })]}>
    <Head ref={self.head} side={64} y={30} />
    <node node={self.SpNull} />
    <Plate solid size={[78, 70]} y={-41}>
      <Text ref={self.LabName} role="light" fontSize={17} lineHeight={21} size={[74, 64]} wrap />
    </Plate>
  </node>
));

export default view(ZSMCIt, (self) => (
  <node name="ZSMCIt" size={[78, 150]}>
    {part(top, ZSTopIt, self.top)}
    <Text ref={self.LabRound} role="title" fontSize={30} y={30} />
  </node>
));
