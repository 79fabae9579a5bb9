/** The small cells and rolling widgets of activity pages, as pieces of a layout. `ref` binds the piece's own view. */
import { Mask } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, Btn, boxOf, Cell, place, Rich, type RichProps, Text, tappable, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ActSelBtn } from '#s/com/v/ActSelBtn';
import { ImShwY } from '#s/com/v/ImShwY';
import { MLItem } from '#s/com/v/MLItem';
import { RollLog } from '#s/com/v/RollLog';
import { RollRwd } from '#s/com/v/RollRwd';

type Piece<View> = NodeProps & Pick<Settings<View>, 'ref'>;

export function Requirement({ ref, ...props }: Piece<ImShwY>) {
  const cell = view(
    ImShwY,
    (self) => (
      <node name="ImShwY" size={[120, 146]}>
        <ItemCell node={self.itemNd} side={88} y={28} />
        <Text name="name" ref={self.nameLb} role="name" fontSize={20} size={[120, 26]} y={-33} />
        <Text name="count" ref={self.numLb} role="number" y={-59} />
      </node>
    ),
    { ref },
  );
  return place(cell, props);
}

/** Its dot lies 30 below its middle: that is where the bar belongs. */
export function Milestone({ ref, ...props }: Piece<MLItem>) {
  const cell = view(
    MLItem,
    (self) => (
      <node name="MLItem" size={[84, 144]}>
        {tappable(<ItemCell name="prize" node={self.itemBox} side={74} y={32} />, { onTap: self.claim })}
        <sprite name="got" node={self.hadGot} src={art('check-mark')} scale={1.3} y={36} />
        <Badge node={self.redDot} x={33} y={65} />
        <sprite name="dot" node={self.dot} src={art('slider-knob')} scale={0.7} y={-30} />
        <Text name="target" ref={self.labNum} role="heading" fontSize={23} y={-60} />
      </node>
    ),
    { ref },
  );
  return place(cell, props);
}

export function PrizeChoice({ ref, ...props }: Piece<ActSelBtn>) {
  const slot = view(
    ActSelBtn,
    (self) => (
      <node name="ActSelBtn" size={[100, 146]}>
        <ItemCell node={self.priNode} side={88} y={28} />
        {tappable(
          <Cell name="choose" node={self.defNode} side={88} quality={5} y={28}>
            <sprite src={art('round-plus')} size={[44, 44]} y={10} />
            <Text role="count" text="自选" fontSize={18} y={-26} />
          </Cell>,
          { onTap: self.choose },
        )}
        <Btn
          name="change"
          node={self.chageBtn}
          form="s"
          tone="jade"
          width={96}
          text="更换"
          y={-46}
          onTap={self.choose}
        />
      </node>
    ),
    { ref },
  );
  return place(slot, props);
}

/** As it lies in a `TaskRow`: `<TaskRow choice={<RowChoice />} />`. */
export const RowChoice = () => <PrizeChoice scale={0.91} y={-25} />;

export function RollingLog({ ref, line, ...props }: Piece<RollLog> & { line?: RichProps }) {
  const [width, height] = boxOf(props, [600, 176]);
  const log = view(
    RollLog,
    (self) => (
      <node name="RollLog" size={[width, height]} with={[use(Mask)]}>
        <node name="lines" node={self.logParent} anchor={[0.5, 1]} y={height / 2} />
        <Rich name="line" ref={self.logItem} width={width} fontSize={20} lineHeight={32} active={false} {...line} />
      </node>
    ),
    { ref },
  );
  return place(log, props);
}

export function RollingPrizes({ ref, ...props }: Piece<RollRwd>) {
  const column = view(
    RollRwd,
    (self) => (
      <node name="RollRwd" node={self.ViewNd} size={boxOf(props, [110, 440])} with={[use(Mask)]}>
        <node name="cells" node={self.itemBox} />
      </node>
    ),
    { ref },
  );
  return place(column, props);
}
