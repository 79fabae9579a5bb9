import type { NodeProps } from '#engine/markup';
import { art, COLOR, Plate, Text } from '#kit';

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
