/*
 * Draws one walker of the escort field, a figure with a plate above it for the player's name and
 * the time left. The whole 110 by 160 node takes the tap and passes it to `intercept`, so no
 * separate button is needed.
 */
import { Plate, Text, tappable, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { SNItm } from '#s/m/daily/v/escort/SNItm';

export default view(SNItm, (self) =>
  tappable(
    <node name="SNItm" size={[110, 160]}>
      <node node={self.Anim} y={-66} scale={0.9} />
      <sprite ref={self.AnimNm} y={-76} />
      <sprite ref={self.Qifu} size={[40, 40]} x={48} y={46} />
      <Plate node={self.ownBlock} size={[170, 52]} y={100}>
        <Text ref={self.PlyNm} role="light" color="#ffd877" fontSize={18} size={[160, 24]} y={11} />
        <Countdown ref={self.time} role="count" fontSize={18} timeFm="i:s" endLb="00:00" y={-12} />
      </Plate>
    </node>,
    { onTap: self.intercept },
  ),
);
