import { art, COLOR, Plate, Rich, RoundBtn, Text, tappable, turning, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Caption } from '#prefab/m/main/parts';
import { TimeDw } from '#s/com/TimeDw';
import { ActCbB } from '#s/m/activy/v/rush/ActCbB';

export default view(ActCbB, (self) => (
  <node name="ActCbB">
    {tappable(
      <node name="rush" size={[132, 132]}>
        <sprite src={art('rays')} color={COLOR.gold} size={[120, 120]} y={24} with={[turning(14)]} />
        <sprite src={art('dais')} scale={0.27} y={-6} />
        <node name="roleAni" node={self.roleAni} y={-6} />
        <sprite name="prize" ref={self.prize} size={[66, 66]} y={28} />
        <Plate solid size={[132, 44]} y={-44}>
          <Text name="leader" ref={self.nameSp} role="light" fontSize={16} size={[118, 20]} y={8} />
          <Text
            ref={self.timeLb}
            role="count"
            fontSize={16}
            color="#6cf08a"
            y={-10}
            with={[use(TimeDw, { ref: self.tmNd })]}
          />
        </Plate>
        <Caption name="category" ref={self.iconSp} color={COLOR.gold} y={-12} />
      </node>,
      { onTap: self.open },
    )}
    <node name="reddd" node={self.reddd} x={44} y={48} />
    <Plate
      solid
      name="qipao"
      node={self.qipao}
      size={[260, 96]}
      x={204}
      y={-16}
      active={false}
      with={[use(Tap, { handler: self.followBubble })]}
    >
      <Rich ref={self.qipaoLab} role="light" fontSize={18} align="left" width={226} x={-113} />
      <RoundBtn kind="close" name="qipaoClose" scale={0.55} x={124} y={44} onTap={self.closeBubble} />
    </Plate>
  </node>
));
