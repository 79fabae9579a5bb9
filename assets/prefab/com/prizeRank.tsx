import { Card, COLOR, Rich, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { HarmRankI } from '#s/m/newAct/com/v/rank/HarmRankI';

/** A place of an activity's ranking with up to three prizes, as the item of a list. Fill it with `setDt`. */
export function PrizeRankRow({ width = 564 }: { width?: number }) {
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
