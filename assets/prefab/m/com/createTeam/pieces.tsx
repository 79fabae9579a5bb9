import type { Bindings, NodeProps } from '#engine/markup';
import { art, Btn, Card, Check, COLOR, Field, Plate, Text } from '#kit';
import type { CTMyTm } from '#s/m/com/createTeam/v/CTMyTm';
import type { DrLdDt } from '#s/m/kuaFu/drmLnd/v/team/DrLdDt';

export const ROW_WIDTH = 590;

/** A member, or an empty seat, for `CTeamM.uptTM`. `onDark` for one that stands on a picture. */
export function TeamSlot({ onDark, children, ...props }: NodeProps & { onDark?: boolean }) {
  const name = onDark ? ({ role: 'light' } as const) : ({ role: 'name', color: COLOR.text } as const);
  const power = onDark ? ({ role: 'count', color: COLOR.gold } as const) : ({ role: 'number' } as const);
  return (
    <node name="slot" size={[136, 156]} {...props}>
      {onDark && <Plate solid size={[160, 60]} y={-52} />}
      <node name="NodeInfo">
        <node name="NodeHead" y={28} />
        <Text {...name} name="LabelName" fontSize={20} size={[134, 26]} y={-39} />
        <sprite src="i/m/com/createTeam/power" x={-44} y={-65} />
        <Text {...power} name="LabelBattle" fontSize={19} align="left" size={[92, 24]} x={-28} y={-65} />
      </node>
      <node name="NodeNo" active={false}>
        <sprite src="i/m/kuafu/drmLnd/img_chengyuanjianying2" size={[66, 66]} y={28} />
        <sprite src={art('head-ring')} y={28} />
        <Text role={onDark ? 'light' : 'caption'} fontSize={20} text="虚位以待" y={-52} />
      </node>
      {children}
    </node>
  );
}

/** Power limit, family members and shout of the own team. What only its leader may do is bound as `leaderOnly`. */
export const teamTerms = (self: Bindings<CTMyTm> | Bindings<DrLdDt>) => (
  <Card size={[ROW_WIDTH, 160]}>
    <Text text="战力要求" align="left" x={-272} y={36} />
    <Field name="limit" ref={self.limit} width={280} x={-14} y={36} box={{ numeric: true, maxLength: 12 }} />
    <Btn
      name="save"
      node={self.leaderOnly[0]}
      text="设置"
      tone="paper"
      form="s"
      x={214}
      y={36}
      onTap={self.saveLimit}
    />
    <Text text="家族成员" align="left" x={-272} y={-36} />
    <Text ref={self.family} role="number" fontSize={24} align="left" x={-150} y={-36} />
    <Btn
      name="shout"
      node={self.leaderOnly[1]}
      text="喊话"
      tone="jade"
      form="s"
      x={60}
      y={-36}
      onTap={self.chooseChannel}
    />
    <Btn name="bonus" text="家族加成" tone="paper" form="s" width={140} x={204} y={-36} onTap={self.showBonus} />
  </Card>
);

/** Whether a full team starts by itself, with the seconds until it does. */
export const startsWhenFull = (self: Bindings<CTMyTm> | Bindings<DrLdDt>) => [
  <Check name="auto" ref={self.auto} x={-96} onChange={self.onAutoToggle} />,
  <Text ref={self.autoText} align="left" x={-70} />,
];
