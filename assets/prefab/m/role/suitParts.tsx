/** What the pages of the companions' equipment and of the king suits share. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, Bar, BigPage, COLOR, Grid, Picture, Row, Text, tappable, view } from '#kit';
import { Tree } from '#prefab/com/foldTree';
import { ThreeIntoOne } from '#prefab/com/triad';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { Triad } from '#s/com/v/Triad';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import { PartRow } from '#s/m/role/v/track/PartRow';
import { PieceTrack } from '#s/m/role/v/track/PieceTrack';

/**
 * Short for the type of the ref that the markup accepts for a widget.
 */
type Ref<Widget> = Settings<Widget>['ref'];

/**
 * The bar's length, from which the places of the marks are also derived.
 */
const TRACK = 560;

/**
 * The marks stand for 2, 4, 6, 8 and 10 pieces, at indexes 0 to 4 of `self.marks`. The bar is
 * shifted by -12 and runs from -292 to 268. Count 2 lands at 112 - 280 - 12 = -180 and count 10 at
 * 268, the bar's end, so marks and fill agree when the bar shows the count as a share of ten. The
 * shift leaves room for half a medal at the right.
 */
export function Track({ ref }: { ref: Ref<PieceTrack> }) {
  return view(
    PieceTrack,
    (self) => (
      <node name="track" size={[TRACK + 48, 48]}>
        <Bar ref={self.bar} tone="amber" size={[TRACK, 20]} x={-12} />
        {[2, 4, 6, 8, 10].map((count, at) => (
          <sprite
            node={self.marks[at]}
            src={art('medal-teal')}
            size={[46, 46]}
            x={(TRACK * count) / 10 - TRACK / 2 - 12}
          >
            <sprite name="light" src={art('medal-amber')} size={[46, 46]} />
            <Text name="Label" role="number" text={`${count}`} />
          </sprite>
        ))}
      </node>
    ),
    { ref },
  );
}

/**
 * Each button carries both of its faces in one place, `off` below and `on` above, so showing `on`
 * is enough to cover the other. Five buttons of 124 with four gaps of 7 take 648 of the 652, and
 * two rows take 99 of the 100 in height.
 */
function Parts({ ref }: { ref: Ref<PartRow> }) {
  // The tone is part of the image name, so it must be one for which such a button exists: `jade`
  // gives `button-jade-s-up`. The labels are left without text here.
  const face = (name: string, tone: string, color: string) => (
    <sprite name={name} src={art(`button-${tone}-s-up`)} size={[124, 46]}>
      <Text name="Label" fontFamily="serif" color={color} size={[104, 30]} />
    </sprite>
  );
  return view(
    PartRow,
    (self) => (
      <Grid name="parts" size={[652, 100]} gap={7}>
        {EQUIPMENT_PARTS.map((part, at) =>
          tappable(
            <node name={`part${part}`} node={self.buttons[at]} size={[124, 46]}>
              {face('off', 'paper', COLOR.text)}
              {face('on', 'jade', '#ffffff')}
            </node>,
          ),
        )}
      </Grid>
    ),
    { ref },
  );
}

type ComposingProps = Pick<NodeProps, 'name' | 'children'> & {
  tree: Ref<FoldTree>;
  parts: Ref<PartRow>;
  triad: Ref<Triad>;
  verb: string;
};

/** The parts on top, a tree at the left, and three into one on a picture, on which the children lie. */
export function Composing({ name, tree, parts, triad, verb, children }: ComposingProps) {
  // Tree, gap and picture add up to 214 + 6 + 432 = 652, the full row. The page stretches the
  // picture inside the body, and the tree is pinned at both ends to follow the body's height.
  return (
    <BigPage name={name} grows="body/picture" most={320}>
      <Parts ref={parts} />
      <Row name="body" size={[652, 880]} gap={6}>
        <Tree ref={tree} size={[214, 880]} pin={{ top: 0, bottom: 0 }} />
        <Picture src="i/m/role/ghost/forge" size={[432, 880]}>
          <ThreeIntoOne ref={triad} verb={verb} y={-20} />
          {children}
        </Picture>
      </Row>
    </BigPage>
  );
}
