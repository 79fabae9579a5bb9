/*
 * Draws the final as two finalists below, a line rising from each, and the winner above them. Seat
 * 0 is on the left and seat 1 on the right, for the lines in SpLine as well as for the players in
 * NodeList.
 */
import { BigPage, Picture, Ribbon, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { KnockTab } from '#s/m/newAct/zszz/ids';
import { ZSJS } from '#s/m/newAct/zszz/v/knock/ZSJS';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import { RoundBar, Way, Winner } from './com/knockParts';
import finalist from './com/ZSTopIt';

/**
 * Distance of a finalist from the middle. A line starts there and ends at a third of it, so it
 * runs from x 180 to x 60.
 */
const SIDE = 180;

export default view(ZSJS, (self) => (
  <BigPage name="ZSJS" grows="picture" most={320} gap={10}>
    <RoundBar tab={KnockTab.finals} />
    <Picture src="i/m/newAct/zszz/bg_juesai" size={[652, 898]}>
      {[-SIDE, SIDE].map((x, seat) => (
        <Way ref={self.SpLine[seat]} from={{ x, y: -60 }} to={{ x: x / 3, y: 90 }} />
      ))}
      {['天榜冠军', '地榜冠军'].map((text, seat) => (
        <node name={`finalist${seat}`} x={seat ? SIDE : -SIDE} y={-190}>
          {part(finalist, ZSTopIt, self.NodeList[seat], { scale: 1.2 })}
          <Ribbon text={text} tone={seat ? 'teal' : 'red'} scale={0.7} y={-160} />
        </node>
      ))}
      <sprite src="i/m/arena/wzzb/versus" y={-170} />
      <Winner ref={self.winner} rank="1" scale={1.5} y={170} />
      <sprite name="SpResult" node={self.SpResult} src="i/m/newAct/zszz/font_champion" y={360} active={false} />
    </Picture>
  </BigPage>
));
