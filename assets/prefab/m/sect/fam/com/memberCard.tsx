import type { Settings } from '#engine/markup';
import { art, Badge, Btn, COLOR, Plate, place, RoundBtn, Row, Text, use, view } from '#kit';
import { FmRole } from '#s/m/sect/famCpt/v/FmRole';

type CardProps = { ref: Settings<FmRole>['ref']; x: number; y: number; changeable?: boolean };

export function MemberCard({ ref, changeable, ...at }: CardProps) {
  const card = view(FmRole, (self) => (
    <node name="FmRole" size={[190, 280]}>
      <sprite src={art('dais')} size={[200, 56]} y={-54} />
      <node name="figure" node={self.figure} scale={0.8} y={-40} />
      <sprite
        node={self.silhouette}
        src="i/m/sect/fam/vacant"
        color={COLOR.veil}
        opacity={170}
        size={[150, 150]}
        y={22}
      />
      <node name="btnAdd" node={self.btnAdd} y={30}>
        <RoundBtn kind="plus" onTap={self.invite} scale={1.4} />
        <Badge node={self.red} x={26} y={26} />
      </node>
      <Plate solid size={[184, 62]} y={-110}>
        <Text ref={self.nick} role="light" fontSize={20} size={[170, 26]} y={13} />
        <Text ref={self.power} role="light" fontSize={18} color={COLOR.gold} y={-13} />
      </Plate>
      {changeable && (
        <Row node={self.changes} y={-172} gap={4}>
          <Btn name="btnChange" form="s" tone="jade" width={86} text="替换" onTap={self.invite} />
          <Btn name="btnExit" form="s" tone="red" width={86} text="请离" onTap={self.dismiss} />
        </Row>
      )}
    </node>
  ));
  return place(card, { ...at, with: [use(FmRole, { ref })] });
}
