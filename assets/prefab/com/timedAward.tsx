import type { Bindings, Children } from '#engine/markup';
import { art, CloseHint, Plate, Text } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import type { TimedAward } from '#s/com/v/TimedAward';

type AwardProps = { self: Bindings<TimedAward>; name: string; heading?: string; dais?: boolean; children?: Children };

/** The whole layout of a popup that extends `TimedAward`. `heading` is a picture; children have room from y -230 to -380. */
export function AwardPopup({ self, name, heading = 'i/com/g/img_gongxihuode', dais = true, children }: AwardProps) {
  return (
    <Celebration name={name} onTap={self.colse}>
      <sprite name="heading" src={heading} y={380} />
      {dais && <sprite src={art('dais')} y={-84} />}
      <node name="nAni" node={self.nAni} y={-70} />
      <Plate solid size={[420, 64]} y={-190}>
        <sprite name="iQua" ref={self.iQua} x={-158} />
        <Text name="tName" ref={self.tName} role="title" />
      </Plate>
      {children}
      <CloseHint width={280} y={-420} label={{ ref: self.tTips }} />
    </Celebration>
  );
}
