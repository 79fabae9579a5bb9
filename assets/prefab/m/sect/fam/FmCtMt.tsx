/*
 * Covers the screen while an opponent is sought, showing the team, a countdown and a way to
 * cancel.
 */
import { art, Btn, Ribbon, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { FmCtMt } from '#s/m/sect/famCpt/v/FmCtMt';
import { TeamStrip } from './com/teamStrip';

/**
 * A tap on the veil and the cancel button both run `giveUp`, so a tap on the background also ends
 * the search. `matching` and `tip` share y -110 and stand for successive states; showing both at
 * once would overlap them.
 */
export default view(FmCtMt, (self) => (
  <node name="FmCtMt">
    <Veil opacity={235} with={[use(Tap, { handler: self.giveUp })]} />
    <Ribbon tone="teal" text="家族竞技" y={330} />
    <TeamStrip node={self.team} y={160} />
    <sprite src={art('glow')} color="#ffd877" opacity={110} size={[360, 360]} y={-110} />
    <node node={self.matching} y={-110}>
      <Text ref={self.countdown} role="title" fontFamily="serif" fontSize={110} y={20} />
      <Text role="light" fontSize={26} text="正在匹配对手…" y={-70} />
    </node>
    <Text node={self.tip} role="title" text="即将进入战场" y={-110} />
    <Btn name="btnCancel" tone="paper" text="取消匹配" leaves onTap={self.giveUp} y={-320} />
  </node>
));
