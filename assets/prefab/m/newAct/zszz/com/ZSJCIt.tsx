/*
 * Shows one betting row in either of two layouts: a pairing with a vote button on each side, or a
 * bet already made with its round, backed player, amount, result and replay.
 */
import { Btn, Card, Text, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { ZSJCIt } from '#s/m/newAct/zszz/v/bet/ZSJCIt';
import { ZSM32I } from '#s/m/newAct/zszz/v/knock/ZSM32I';
import { MatchRow } from './matchRow';

/**
 * Built here with its own width and foot, not taken from the ZSM32I view, though the same class
 * drives it.
 */
const match = MatchRow({ open: true, width: 570, foot: 50 });

/**
 * NodeVs and NodeList cover the same area and neither starts inactive, so self has to show one and
 * hide the other for each row. The vote buttons are tied as nodes, so it can also switch them one
 * by one.
 */
export default view(ZSJCIt, (self) => (
  <node name="ZSJCIt" size={[570, 178]}>
    <node name="NodeVs" node={self.NodeVs}>
      {part(match, ZSM32I, self.match)}
      <Btn
        name="btnVoteL"
        node={self.btnVoteL}
        form="s"
        tone="jade"
        text="支持"
        onTap={self.voteLeft}
        x={-190}
        y={-58}
      />
      <Btn
        name="btnVoteR"
        node={self.btnVoteR}
        form="s"
        tone="jade"
        text="支持"
        onTap={self.voteRight}
        x={190}
        y={-58}
      />
    </node>
    <Card name="NodeList" node={self.NodeList} size={[570, 170]}>
      <Text ref={self.lab_round} role="name" align="left" x={-262} y={48} size={[380, 32]} />
      <Text ref={self.backed} align="left" x={-262} y={6} size={[380, 30]} />
      <sprite src="i/m/bag/itIcon/88_h" x={-244} y={-42} />
      <Text ref={self.lab_goalNum} role="number" fontSize={26} align="left" x={-218} y={-42} />
      <sprite ref={self.spr_iswin} x={200} y={28} />
      <Btn name="BtnPlay" node={self.BtnPlay} form="s" tone="jade" text="回放" onTap={self.play} x={200} y={-46} />
    </Card>
  </node>
));
