/*
 * Shows the closing words and the rank on a bar; both sit in aniNd, so moving or fading that node
 * takes them along.
 */
import { art, COLOR, Text, view } from '#kit';
import { YjEnd } from '#s/m/sect/yjfx/v/race/YjEnd';

export default view(YjEnd, (self) => (
  <node name="YjEnd">
    <node name="strip" node={self.aniNd} y={60}>
      <sprite src={art('lacquer-bar')} size={[960, 150]} />
      <Text ref={self.endTxt} name="words" role="title" fontSize={38} align="right" x={170} />
      <Text ref={self.rankLab} name="rank" role="title" fontFamily="serif" fontSize={72} color={COLOR.gold} x={220} />
    </node>
  </node>
));
