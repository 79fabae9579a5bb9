/*
 * Lays out a sect's row in the ranking, which YjRank uses both for the list and for the own sect.
 * The contents hang under shown, so they can be hidden while the card stays.
 */
import { Card, Text, tappable, view } from '#kit';
import { YjRkIt } from '#s/m/sect/yjfx/v/YjRkIt';

/**
 * The sprite, the number and the unranked note share x = -250 and none starts inactive, so the
 * component has to clear or hide what doesn't apply.
 */
export default view(YjRkIt, (self) => (
  <Card name="YjRkIt" size={[576, 92]}>
    <node name="shown" node={self.shown}>
      <sprite ref={self.rkSp} size={[58, 58]} x={-250} />
      <Text ref={self.rkLab} role="heading" x={-250} />
      <Text node={self.labNo} role="caption" text="未上榜" x={-250} y={-34} fontSize={16} />
      <Text ref={self.nameLab} name="sect" role="name" align="left" size={[206, 30]} x={-204} y={16} />
      <node name="members" node={self.numBox} x={-204} y={-18}>
        <Text role="caption" text="登剑人数" align="left" />
        <Text ref={self.numLab} role="number" align="left" x={84} />
      </node>
      <Text ref={self.scoreLab} name="score" role="number" size={[164, 30]} x={100} />
      {tappable(
        <node name="prizes" node={self.rwdSp} size={[76, 76]} x={232}>
          <sprite src="i/m/sect/box" size={[66, 66]} />
        </node>,
        { onTap: self.showPrizes },
      )}
    </node>
  </Card>
));
