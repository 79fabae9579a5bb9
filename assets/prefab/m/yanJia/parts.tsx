/** The pieces that the mecha's pages share. */

import type { Label, Sprite } from '#engine';
import type { Bindings, Children, NodeProps, Settings } from '#engine/markup';
import { Card, COLOR, Picture, Plate, place, Rich, Row, Text } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Edge } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import type { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import PieceCell from './yjv/com/YJEpIt';

/**
 * The picture that Stage falls back on when a page names none.
 */
export const TOP = 'i/m/skin/suits';

/**
 * What a page's script must hold to be passed to Stage as self.
 */
type Titled = Bindings<{ s_Quity: Sprite; lab_name: Label; lab_lv: Label; power: ZhanLiNode }>;

/** The room of the inner tabs, which lie over the page. */
export const TabRoom = () => <node name="tabRoom" size={[652, 48]} />;

/**
 * Frames a page's figure with the name plate above and the power below, both bound from self. The
 * children come before the two edges, so the plates are drawn over whatever the page puts in the
 * scene.
 */
export function Stage({
  self,
  src = TOP,
  height,
  children,
}: {
  self: Titled;
  src?: string;
  /**
   * Both plates are placed from this height: at 440 the name stands at 220 - 38 = 182 and the
   * power at 36 - 220 = -184.
   */
  height: number;
  children?: Children;
}) {
  return (
    <Picture src={src} height={height}>
      {children}
      <Edge side="top" height={height}>
        <Plate solid size={[290, 46]} y={height / 2 - 38}>
          <sprite ref={self.s_Quity} x={-140} scale={0.8} />
          <Text name="name" ref={self.lab_name} role="light" fontFamily="serif" fontSize={25} x={-26} />
          <Text name="level" ref={self.lab_lv} role="count" color={COLOR.gold} x={92} />
        </Plate>
      </Edge>
      <Edge side="bottom" height={height}>
        <Power ref={self.power} y={36 - height / 2} />
      </Edge>
    </Picture>
  );
}

/**
 * Places six piece cells named piece1 to piece6, counted from 1. The caller's props are spread
 * last, so they win over the name and height set here, and a node passed in gives the script its
 * way to the cells.
 */
export function PieceRow({ gap = 10, ...props }: NodeProps & { gap?: number }) {
  return (
    <Row name="pieces" height={116} gap={gap} {...props}>
      {[1, 2, 3, 4, 5, 6].map((slot) => place(PieceCell, { name: `piece${slot}` }))}
    </Row>
  );
}

type LineProps = NodeProps & {
  title: Settings<Label>['ref'];
  words: Parameters<typeof Rich>[0]['ref'];
  /**
   * Left out when the caller draws its own cell among the children, for instance one that can be
   * tapped.
   */
  skill?: Settings<SkItem>['ref'];
  /**
   * Width of the words, which start at x -216: the usual 510 ends at 294, while 390 ends at 174
   * and leaves the right side free for a button.
   */
  room?: number;
};

/** A card with a cell on the left, a title and a line of words. */
export function WordsCard({ title, words, skill, room = 510, children, ...props }: LineProps) {
  // The words hang from their top edge at y 6, so more lines grow downward and never into the
  // title. The children come last and lie over the rest.
  return (
    <Card height={100} {...props}>
      {skill && <SkillCell ref={skill} side={78} x={-270} />}
      <Text ref={title} role="name" align="left" x={-216} y={24} />
      <Rich ref={words} fontSize={19} align="left" width={room} anchor={[0, 1]} x={-216} y={6} />
      {children}
    </Card>
  );
}
