/*
 * Lays out what goes with one sword in the race: the sword with holders for effects and a boss,
 * plates for rank and durability, a panel of figures in an open and a folded form, and three timed
 * marks. Nearly all of it starts inactive, and the component turns on what applies.
 */
import type { NodeProps, Settings } from '#engine/markup';
import { art, COLOR, Column, Plate, place, Row, Text, tappable, view } from '#kit';
import { LaneClock } from '#s/m/sect/yjfx/v/race/LaneClock';
import { YjTeam } from '#s/m/sect/yjfx/v/race/YjTeam';

/**
 * The ref is that of the LaneClock, not of the node.
 */
type MarkProps = NodeProps & Pick<Settings<LaneClock>, 'ref'> & { src: string };

/**
 * A mark stacks a cell, an icon, a dark veil and the time in that order, so the time stays
 * readable over the veil. NodeMask has a name but no ref.
 */
function Mark({ src, ref, ...props }: MarkProps) {
  // Made on each call because src differs from mark to mark; the ref is bound as the view is made.
  const mark = view(
    LaneClock,
    (self) => (
      <node size={[44, 44]}>
        <sprite src={art('cell-3')} size={[44, 44]} />
        <sprite src={src} size={[34, 34]} />
        <sprite name="NodeMask" src={art('white')} color={COLOR.veil} opacity={110} size={[38, 38]} />
        <Text ref={self.LabelTime} name="LabelTime" role="count" fontSize={18} />
      </node>
    ),
    { ref },
  );
  // active comes before the spread, so hidden is just the default and a caller may override it.
  return place(mark, { active: false, ...props });
}

/**
 * Four lines of 22 with no gap take 88 of the panel's 104. A color given after the spread is added
 * to the shared style.
 */
const figure = { role: 'count', fontSize: 17, align: 'left', size: [126, 22] } as const;

/**
 * shuxingZ and shuxingH are the open and folded forms of one panel. Both plates begin at x = 2, as
 * 88 - 86 and 26 - 24, so the left edge stays put when fold and unfold swap them. A mark shows
 * only when both hzyPanel and the mark itself are active, as each starts hidden.
 */
export default view(YjTeam, (self) => (
  <node name="YjTeam">
    <node name="swordUIP" node={self.swordUIP} x={-10}>
      <sprite name="swordSp" node={self.swordSp} src="i/m/sect/yjfx/sword" scale={1.4} active={false} />
    </node>
    <node name="aniBuff" node={self.aniBuff} y={20} />
    <node name="bossUIP" node={self.bossUIP} />
    <Plate name="flage" node={self.flage} solid size={[84, 34]} x={130} y={-44} active={false}>
      <Text ref={self.rank} role="count" color={COLOR.gold} fontSize={18} />
    </Plate>
    <Plate name="durability" node={self.durability} size={[116, 30]} x={10} y={-44} active={false}>
      <Text role="light" text="耐久" fontSize={17} x={-26} />
      <Text ref={self.naiJiuLab} name="naiJiu" role="count" fontSize={18} x={26} />
    </Plate>
    <node name="shuxingZ" node={self.shuxingZ} y={70} active={false}>
      <Plate solid size={[172, 104]} x={88}>
        <Text ref={self.rankZ} name="Label" role="count" color={COLOR.gold} fontSize={18} lineHeight={22} x={-68} />
        <Column gap={0} x={12}>
          <Text ref={self.sectNLab} name="sect" {...figure} />
          <Text ref={self.numLab} name="members" {...figure} />
          <Text ref={self.disLab} name="distance" {...figure} color={COLOR.gold} />
          <Text ref={self.speedLab} name="speed" {...figure} />
        </Column>
        {tappable(
          <node name="Sprite" size={[40, 64]} x={94}>
            <sprite src={art('arrow')} scaleX={-0.5} scaleY={0.5} />
          </node>,
          { onTap: self.fold },
        )}
      </Plate>
    </node>
    {tappable(
      <node name="shuxingH" node={self.shuxingH} size={[56, 104]} anchor={[0, 0.5]} y={70} active={false}>
        <Plate solid size={[48, 104]} x={26}>
          <Text ref={self.rankH} name="Label" role="count" color={COLOR.gold} fontSize={18} lineHeight={22} />
        </Plate>
      </node>,
      { onTap: self.unfold },
    )}
    <node name="hzyPanel" node={self.hzyPanel} y={-8} active={false}>
      <Row gap={4} x={76}>
        <Mark name="hudun" ref={self.hudun} src="i/m/bag/itIcon/961" />
        <Mark name="zhangqi" ref={self.zhangqi} src="i/m/bag/itIcon/964" />
        <Mark name="yujian" ref={self.yujian} src="i/m/bag/itIcon/963" />
      </Row>
    </node>
  </node>
));
