/*
 * One member's row, with post, head, name, figures and state, and a button that calls `operate`.
 * The gold `mine` sheet is the first child, so it tints the card behind the rest.
 */
import { art, Btn, Card, COLOR, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { FamMIt } from '#s/m/sect/fam/v/FamMIt';

/**
 * Style of the two small lines under the name, spread before their own props.
 */
const small = { role: 'caption', fontSize: 19, align: 'left' } as const;

/**
 * `N_Tanhe` groups the impeachment label and its text, so one switch hides both. The right-aligned
 * texts end at 186, leaving 16 before the button.
 */
export default view(FamMIt, (self) => (
  <Card name="FamMIt" size={[636, 104]}>
    <sprite name="mine" node={self.s_bg} src={art('white')} color={COLOR.gold} opacity={110} size={[622, 90]} />
    <sprite name="post" ref={self.s_ZW} x={-268} />
    <Head ref={self.n_HeadBG} side={76} x={-182} y={4} />
    <node name="vip" node={self.Vip} x={-182} y={-32} />
    <Text ref={self.l_name} role="name" color={COLOR.text} align="left" size={[200, 30]} x={-132} y={26} />
    <Text {...small} ref={self.l_Bat} x={-132} y={-3} />
    <Text {...small} ref={self.l_Ach} x={-132} y={-28} />
    <Text ref={self.l_State} fontSize={19} align="right" x={186} y={26} />
    <node name="N_Tanhe" node={self.N_Tanhe} x={186}>
      <Text text="弹劾中" color={COLOR.red} fontSize={19} align="right" y={-3} />
      <Text ref={self.l_TH} color={COLOR.green} fontSize={19} align="right" y={-28} />
    </node>
    <Btn name="bt_CZ" form="s" tone="jade" width={100} text="操作" onTap={self.operate} x={252} />
  </Card>
));
