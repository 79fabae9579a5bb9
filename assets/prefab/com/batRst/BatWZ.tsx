import { art, COLOR, Picture, Text, view } from '#kit';
import { BatRWZ } from '#s/m/result/v/ranked/BatRWZ';
import { Ranked, RewardStrip } from './rankedParts';

export default view(BatRWZ, (self) => (
  <Ranked self={self}>
    <Picture src="i/com/top/heaven" size={[590, 240]}>
      <sprite node={self.win_box} src={art('glow')} size={[420, 230]} color={COLOR.gold} />
      <sprite node={self.fail_box} src={art('glow')} size={[420, 230]} color={COLOR.red} opacity={90} />
      <node name="lv_box" node={self.lv_box}>
        <sprite src="i/com/tier/7" scale={1.35} />
      </node>
    </Picture>
    <node size={[590, 164]}>
      <RewardStrip self={self} />
      <Text node={self.limitText} fontSize={24} text="今日收益次数已达上限" />
    </node>
  </Ranked>
));
