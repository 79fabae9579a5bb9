/*
 * Shows a titled row of rewards on a bar, all within aniNd so that the strip moves or fades as
 * one.
 */
import { art, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { YjStat } from '#s/m/sect/yjfx/v/race/YjStat';

export default view(YjStat, (self) => (
  <node name="YjStat">
    <node name="strip" node={self.aniNd} y={60}>
      <sprite src={art('lacquer-bar')} size={[960, 220]} />
      <Text role="title" fontSize={34} text="登剑奖励" y={74} />
      <ItemRow node={self.rwdUIP} side={92} gap={24} onDark y={-22} />
    </node>
  </node>
));
