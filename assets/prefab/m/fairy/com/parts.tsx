/** The pieces that the fairies' pages share. */
import type { Children, NodeProps, Slot } from '#engine/markup';
import { art, Badge, BIG, Card, Picture, Plate, place, Row, Text, tappable, use, view } from '#kit';
import { Edge, Stand } from '#prefab/com/skinParts';
import { MergedLook } from '#s/m/fairy/v/merged/MergedLook';
import { MergeSeat } from '#s/m/fairy/v/merged/MergeSeat';
import { FayItm } from '#s/m/fairy/v/tips/FayItm';
import Head from './FayItm';
import Skill from './FSkItm';

/** The window's own panel and its two pages are laid over each other, so they share these heights. */
export const STAGE = 510;
export const BELOW = 482;
/** What their pictures take of a tall screen. */
export const TALLER = 280;
/** The picture of the merged fairy's pages, under her four toggles. */
export const MERGED_STAGE = 560;

export function FairySkills({ row, ...props }: NodeProps & { row: NodeProps['node'] }) {
  return (
    <Card name="skills" height={132} {...props}>
      <Text role="heading" fontSize={30} text={'技\n能'} width={40} x={-288} />
      <Row name="cells" node={row} gap={24} x={18}>
        <node name="slot" size={[112, 124]}>
          {place(Skill, { y: 13, scale: 0.92 })}
        </node>
      </Row>
    </Card>
  );
}

export function Seat({ ref, ...props }: NodeProps & { ref: Slot<MergeSeat> }) {
  const seat = view(
    MergeSeat,
    (self) =>
      tappable(
        <node size={[96, 96]}>
          <sprite src={art('cell-0')} size={[96, 96]} />
          <sprite name="plus" node={self.plus} src={art('round-plus')} size={[44, 44]} />
          {place(Head, { with: [use(FayItm, { ref: self.head })] })}
          <sprite name="lock" node={self.lock} src={art('lock')} />
          <sprite name="chosen" node={self.chosen} src={art('cell-chosen')} size={[96, 96]} />
          <Plate solid size={[66, 28]} y={-52}>
            <Text ref={self.caption} role="light" fontSize={19} />
          </Plate>
          <Badge node={self.red} x={40} y={40} />
        </node>,
      ),
    { ref },
  );
  return place(seat, props);
}

/** The merged fairy on her stand, under her name. */
export function MergedFigure() {
  return view(MergedLook, (self) => (
    <node name="look" size={[BIG.width, MERGED_STAGE]} pin={{ top: 0, bottom: 0 }}>
      <Stand y={-160}>
        <node name="figure" node={self.figure} />
      </Stand>
      <Edge side="top" height={MERGED_STAGE}>
        <Plate solid size={[330, 48]} y={238}>
          <sprite name="SpriteQua" ref={self.SpriteQua} x={-150} />
          <Text name="LabelName" ref={self.LabelName} role="name" fontSize={27} x={-10} />
          <Text name="LabelLv" ref={self.LabelLv} role="light" fontSize={20} align="right" x={150} />
        </Plate>
        <sprite name="skinext" ref={self.skinext} y={194} active={false} />
      </Edge>
    </node>
  ));
}

export function MergedStage({ src, children }: { src: string; children?: Children }) {
  return (
    <Picture src={src} height={MERGED_STAGE}>
      {children}
    </Picture>
  );
}

/** Keeps the place of the four toggles. */
export function UnderToggles() {
  return <node name="toggles" size={[BIG.width, 52]} />;
}
