import { Btn, Paper, Picture, Text, TitlePlate, Veil, view } from '#kit';
import { TeamSlot } from '#prefab/m/com/createTeam/pieces';
import { TMatch } from '#s/m/fuBen/team/v/TMatch';

export default view(TMatch, (self) => (
  <node name="TMatch">
    <Veil />
    <Paper size={[650, 520]}>
      <Picture src="i/com/vista/heaven" size={[590, 280]} y={70}>
        {[0, 1, 2].map((seat) => (
          <TeamSlot node={self.slots[seat]} onDark x={(seat - 1) * 186} />
        ))}
      </Picture>
      <Text ref={self.waitText} fontSize={25} y={-110} />
      <sprite ref={self.timer} y={-150} />
      <Btn name="cancel" node={self.cancelBtn} text="取消匹配" tone="paper" y={-186} onTap={self.giveUp} />
      <TitlePlate text="匹配队友" y={265} />
    </Paper>
  </node>
));
