/*
 * Builds one member card of the arena team and places it where the caller asks. The card covers
 * both a filled and a vacant place, and its FmRole controller chooses between them.
 */
import type { Settings } from '#engine/markup';
import { art, Badge, Btn, COLOR, Plate, place, RoundBtn, Row, Text, turning, use, view } from '#kit';
import { FmRole } from '#s/m/sect/famCpt/v/FmRole';

type CardProps = { ref: Settings<FmRole>['ref']; x: number; y: number };

/**
 * `ref` is split off because it must reach the FmRole component, while the remaining x and y go to
 * the placed node.
 */
export function MemberCard({ ref, ...at }: CardProps) {
  // The plus button and the replace button both call `invite`, so that handler has to cope with a
  // vacant place as well as an occupied one. The row of change buttons lies at y -184, below the
  // card's own lower edge at -140, so a container needs spare room underneath.
  const card = view(FmRole, (self) => (
    <node name="FmRole" size={[190, 280]}>
      <sprite src={art('dais')} scale={0.36} y={-50} />
      <node name="figure" node={self.figure} scale={0.8} y={-40} />
      <node name="silhouette" node={self.silhouette} y={12}>
        <sprite src={art('rays')} color="#ffffff" size={[190, 190]} with={[turning(18)]} />
        <sprite src="i/m/sect/fam/vacant" color="#6fe6c8" size={[132, 132]} />
      </node>
      <node name="btnAdd" node={self.btnAdd} x={50} y={58}>
        <RoundBtn kind="plus" onTap={self.invite} scale={1.15} />
        <Badge node={self.red} x={22} y={22} />
      </node>
      <Plate solid size={[184, 66]} y={-120}>
        <Text ref={self.nick} role="light" fontSize={20} size={[170, 26]} y={13} />
        <Text ref={self.power} role="light" fontSize={18} color={COLOR.gold} y={-13} />
      </Plate>
      <Row node={self.changes} y={-184} gap={4}>
        <Btn name="btnChange" form="s" tone="jade" width={86} text="替换" onTap={self.invite} />
        <Btn name="btnExit" form="s" tone="red" width={86} text="请离" onTap={self.dismiss} />
      </Row>
    </node>
  ));
  // Attaching FmRole with the caller's `ref` is what lets the parent's controller reach this
  // particular card.
  return place(card, { ...at, with: [use(FmRole, { ref })] });
}
