/** The pieces that the pages of skins, suits and extensions are made of. */
import type { Children, NodeProps, Settings } from '#engine/markup';
import {
  ArrowBtn,
  art,
  at,
  Badge,
  BIG,
  Btn,
  type BtnProps,
  Card,
  Column,
  Plate,
  place,
  Rich,
  Row,
  SingleList,
  Tabs,
  type Tappable,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { ArrowButtons } from '#m/com/ScrollViewSingle';
import { SkillCell } from '#prefab/com/growth';
import NamePlate from '#prefab/m/skin/com/SkName';
import Cell from '#prefab/m/skin/com/SknItm';
import { SkinSkills } from '#s/com/v/SkinSkills';
import { SkinStrip, STRIP } from '#s/com/v/SkinStrip';
import { SkName } from '#s/com/v/SkName';
import { SknItm } from '#s/com/v/SknItm';

type Piece<Widget> = NodeProps & Pick<Settings<Widget>, 'ref'>;

export function SkinName({ ref, ...props }: Piece<SkName>) {
  return place(place(NamePlate, { with: [use(SkName, { ref })] }), props);
}

export function SkinCell({ ref, ...props }: Piece<SknItm>) {
  return place(place(Cell, { with: [use(SknItm, { ref })] }), props);
}

/** A pedestal in its light. Its origin is where the feet belong. */
export function Stand({ children, ...props }: NodeProps) {
  return (
    <node name="stand" {...props}>
      <sprite src={art('glow')} size={[440, 400]} color="#fff3c8" opacity={150} y={120} />
      <sprite src={art('pedestal')} y={-12} scale={0.8} />
      {children}
    </node>
  );
}

/** The slots that `upStarEvt` draws on. */
export function StarRow(props: NodeProps) {
  return (
    <Row name="starRow" gap={6} {...props}>
      {[0, 1, 2, 3, 4].map((slot) => (
        <sprite name={String(slot)} src="i/com/b/skinUp/star0" size={[34, 34]} />
      ))}
    </Row>
  );
}

type StageBtnProps = NodeProps &
  Tappable &
  Pick<BtnProps, 'src' | 'text' | 'label'> & { icon?: BtnProps['ref']; side?: number; plate?: number };

/** A round picture with its word, for the corner of a stage. */
export function StageBtn({ src, icon, side = 74, plate = 80, text, label, onTap, children, ...props }: StageBtnProps) {
  return tappable(
    <node size={[88, 96]} {...props}>
      <sprite name="icon" src={src} ref={icon} size={[side, side]} y={10} />
      <Plate solid size={[plate, 32]} y={-36} />
      <Text role="light" fontFamily="serif" fontSize={20} text={text} y={-36} {...label} />
      {children}
    </node>,
    { onTap },
  );
}

/** A button whose badge is its child "red". */
export function MainBtn({ width = 220, ...props }: BtnProps) {
  return (
    <Btn form="l" width={width} {...props}>
      <Badge x={width / 2 - 12} y={26} active={false} />
    </Btn>
  );
}

export function FullMark({ text, ...props }: NodeProps & { text: string }) {
  return (
    <Row name="full" height={60} gap={12} {...props}>
      <sprite src={art('heading-line')} size={[150, 14]} />
      <Text role="heading" fontSize={36} text={text} />
      <sprite src={art('heading-line')} size={[150, 14]} scaleX={-1} />
    </Row>
  );
}

/** For the children of a sideways `SingleList` that takes `list={ARROWS}`. */
export function ListArrows() {
  return (
    <>
      {(['left', 'right'] as const).map((to, side) => (
        <ArrowBtn to={to} x={(side - 0.5) * (BIG.width - 8)} y={12} active={false}>
          <Badge y={26} active={false} />
        </ArrowBtn>
      ))}
    </>
  );
}

export const ARROWS = { hasArBtn: ArrowButtons.HAS, leftArBtn: at('left'), rightArBtn: at('right') };

/** Tabs, if it has any, over a list of skins or suits. */
export function SkinList({ ref, tabs = [], ...props }: Piece<SkinStrip> & { tabs?: readonly string[] }) {
  const strip = view(
    SkinStrip,
    (self) => {
      const row = (
        <Tabs texts={tabs} tabWidth={122} refs={tabs.map((_, index) => self.tabs[index])} onChange={self.onTog} />
      );
      const marked = row.children.map((tab) =>
        place(tab, { children: <Badge x={62} y={22} scale={0.8} active={false} /> }),
      );
      return (
        <Column name="strip" size={[BIG.width, tabs.length ? 204 : 150]} gap={2}>
          {tabs.length > 0 && { ...row, children: marked }}
          <Card deep height={150}>
            <SingleList
              horizontal
              ref={self.list}
              render={self.render}
              item={Cell}
              size={[STRIP.width, 134]}
              gap={STRIP.gap}
              padding={STRIP.padding}
              list={ARROWS}
            >
              <ListArrows />
            </SingleList>
          </Card>
        </Column>
      );
    },
    { ref, tabNames: tabs },
  );
  return place(strip, props);
}

export function SkillRow({ ref, ...props }: Piece<SkinSkills>) {
  const row = view(
    SkinSkills,
    (self) => (
      <Row name="skills" size={[620, 88]} gap={16} justify="center">
        <Row name="cells" node={self.row} gap={22}>
          {tappable(
            <SkillCell side={80}>
              <Text name="condition" role="count" fontSize={18} y={-28} />
            </SkillCell>,
          )}
        </Row>
        <node name="words" node={self.words} size={[500, 88]} active={false}>
          <Text name="LabelName" ref={self.LabelName} role="name" align="left" x={-250} y={27} />
          <Rich
            name="RichTextDesc"
            ref={self.RichTextDesc}
            fontSize={19}
            align="left"
            width={500}
            anchor={[0, 1]}
            x={-250}
            y={10}
          />
        </node>
      </Row>
    ),
    { ref },
  );
  return place(row, props);
}

/** What keeps to the top, or to the foot, of a stage that grows. */
export function Edge({ side, height, children }: { side: 'top' | 'bottom'; height: number; children?: Children }) {
  return (
    <node name={side} height={height} pin={{ [side]: 0 }}>
      {children}
    </node>
  );
}
