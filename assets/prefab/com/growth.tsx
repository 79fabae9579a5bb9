/** What nearly every growth page has, as pieces of a layout. `ref` binds the widget's own component. */
import type { NodeProps, Settings } from '#engine/markup';
import { BIG, Check, COLOR, Grid, Plate, place, RoundBtn, Row, Strip, Text, use, view } from '#kit';
import Counter from '#prefab/com/widget/ItemNeed';
import AttrLine from '#prefab/m/com/AddPry';
import Skill from '#prefab/m/com/SkItem';
import { CELL_SIDE } from '#s/com/item/BgItem';
import { NAME_ROOM } from '#s/com/item/itemLists';
import { AttrBlock } from '#s/com/v/AttrBlock';
import { CostRow } from '#s/com/v/CostRow';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { SkItem } from '#s/com/v/SkItem';

type Piece<Widget> = NodeProps & Pick<Settings<Widget>, 'ref'> & { onDark?: boolean };

/** With a `saveFlag` it offers automatic buying of what the shop sells. */
export function Cost({
  ref,
  onDark,
  saveFlag,
  onlySources,
  text = '消耗',
  ...props
}: Piece<CostRow> & { saveFlag?: string; onlySources?: boolean; text?: string }) {
  const color = onDark ? COLOR.light : COLOR.text;
  const row = view(
    CostRow,
    (self) => (
      <Row name="cost" height={48} gap={6}>
        <Text name="what" text={text} color={color} />
        <sprite name="icon" ref={self.icon} size={[34, 34]} />
        <Text name="item" ref={self.itemName} role="name" fontSize={22} />
        <Text name="count" ref={self.count} role="number" fontSize={23} />
        <RoundBtn kind="plus" name="getMore" onTap={self.getMore} width={52} />
        <Check
          name="autoBuy"
          text="自动购买"
          color={color}
          ref={self.autoBuyBox}
          onChange={self.onAutoBuy}
          active={false}
        />
      </Row>
    ),
    { ref, onDark, saveFlag, onlySources },
  );
  return place(row, props);
}

export function NeedCell({ ref, ...props }: Omit<Piece<ItemNeed>, 'onDark'>) {
  return place(place(Counter, { with: [use(ItemNeed, { ref })] }), props);
}

/** It grows downwards with its lines. */
export function Attrs({
  ref,
  onDark,
  columns = 2,
  width = BIG.width,
  ...props
}: Piece<AttrBlock> & { columns?: number }) {
  const gap = 8;
  const size = [Math.floor((width - gap * (columns - 1)) / columns), 36] as const;
  const Ground = onDark ? Plate : Strip;
  const block = (
    <Grid name="attrs" width={width} gap={gap} {...props}>
      <Ground name="line" size={size}>
        {place(AttrLine, { width: size[0] - 24 })}
      </Ground>
    </Grid>
  );
  return place(block, { with: [use(AttrBlock, { ref, onDark })] });
}

/** `named` shows the name below it. Wrap it in `tappable` for a tip. */
export function SkillCell({
  ref,
  onDark,
  named,
  side = CELL_SIDE,
  children,
  ...props
}: Piece<SkItem> & { named?: boolean; side?: number }) {
  const below = named ? side * NAME_ROOM : 0;
  return (
    <node name="skill" size={[side, side + below]} {...props}>
      {place(Skill, { scale: side / CELL_SIDE, y: below / 2, with: [use(SkItem, { ref, onDark, named })] })}
      {children}
    </node>
  );
}
