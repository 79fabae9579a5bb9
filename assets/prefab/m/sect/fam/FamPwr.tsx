/*
 * Draws the versus screen that sets two teams against each other over a dark veil.
 */
import { Ribbon, Text, Veil, view } from '#kit';
import { FamPwr } from '#s/m/sect/famCpt/v/FamPwr';
import { TeamStrip } from './com/teamStrip';

/**
 * One loop builds both sides: index 0 has way -1, which puts its strip at y -220 and its teal
 * ribbon at -375, while index 1 is mirrored above in red. `teams`, `names` and `symbols` must
 * therefore share the same order.
 */
export default view(FamPwr, (self) => (
  <node name="FamPwr">
    <Veil opacity={235} />
    {[-1, 1].map((way, at) => (
      <node>
        <TeamStrip node={self.teams[at]} y={way * 220} />
        <Ribbon tone={at ? 'red' : 'teal'} label={{ ref: self.names[at] }} y={way * 375}>
          <sprite ref={self.symbols[at]} size={[96, 96]} x={-190} y={6} />
        </Ribbon>
      </node>
    ))}
    <node node={self.versus} scale={1.6} />
    <Text role="title" fontSize={110} text="战" />
  </node>
));
