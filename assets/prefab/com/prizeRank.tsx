/*
 * Builds an activity's ranking as a list of places with prizes, and below it a card with the
 * player's own place and value. The list draws its items from the row layout, which is also
 * exported for use in other lists. RankPlaces fills the list through `renderRow`.
 */
import type { NodeProps, Settings } from '#engine/markup';
import { boxOf, Card, COLOR, Column, place, Rich, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { HarmRankI } from '#s/m/newAct/com/v/rank/HarmRankI';
import { RankPlaces } from '#s/m/newAct/com/v/rank/RankPlaces';

/** A place of an activity's ranking with up to three prizes, as the item of a list. Fill it with `setDt`. */
export function PrizeRankRow({ width = 564 }: { width?: number }) {
  // Positions count from the left edge. At 564 wide it is -282: the name runs from -190 for 220 to
  // 30, and the prizes end at 268 and grow leftwards. Three cells of 72 with gaps of 6 take 228
  // and so reach 40, just clear of the name.
  const left = -width / 2;
  return view(HarmRankI, (self) => (
    <Card name="HarmRankI" size={[width, 100]}>
      <sprite ref={self.rankSp} size={[60, 60]} x={left + 46} />
      <Text ref={self.rankLab} role="heading" fontFamily="serif" size={[76, 36]} x={left + 46} />
      <Text
        ref={self.nickLab}
        role="name"
        fontSize={22}
        color={COLOR.text}
        align="left"
        size={[width - 344, 32]}
        x={left + 92}
      />
      <Rich ref={self.rkValueLab} fontSize={19} align="left" x={left + 92} y={-17} />
      <ItemRow node={self.rwdBox} side={72} gap={6} anchor={[1, 0.5]} x={-left - 14} />
    </Card>
  ));
}

/** A whole ranking: its places, and at the foot the player's own. `grows="places/list"`. */
export function PrizePlaces({ ref, ...props }: NodeProps & Pick<Settings<RankPlaces>, 'ref'>) {
  // The height is shared out exactly: of 660 the list takes 590, the gap 6 and the own card 64.
  const [width, height] = boxOf(props, [580, 660]);
  const places = view(
    RankPlaces,
    (self) => (
      <Column name="places" width={width} gap={6}>
        <VirtualList
          ref={self.sv}
          render={self.renderRow}
          item={<PrizeRankRow width={width - 16} />}
          size={[width, height - 70]}
          gap={4}
          inset={8}
          ground={<Card deep />}
        />
        <Card name="own" size={[width, 64]}>
          <Text text="我的排名：" align="left" x={24 - width / 2} />
          <Text name="myRank" ref={self.myRank} role="number" fontSize={24} align="left" x={136 - width / 2} />
          <Text name="myValue" ref={self.myValue} align="right" x={width / 2 - 24} />
        </Card>
      </Column>
    ),
    { ref },
  );
  // The size has already gone into the parts above, so it is dropped here and the column keeps
  // just the width it was given.
  return place(places, props.size ? { ...props, size: undefined } : props);
}
