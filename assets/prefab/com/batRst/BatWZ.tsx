import { Picture, Plate, Text, view } from '#kit';
import { BatRWZ } from '#s/m/result/v/ranked/BatRWZ';
import { Ranked, RewardStrip } from './rankedParts';

export default view(BatRWZ, (self) => (
  <Ranked self={self}>
    <Picture src="i/com/top/heaven" size={[590, 240]}>
      <node name="lv_box" node={self.lv_box} y={40}>
        <sprite src="i/com/tier/7" scale={1.35} />
      </node>
      <Plate node={self.win_box} size={[340, 44]} y={-93}>
        <Text role="title" fontSize={27} text="技高一筹，再攀王座" />
      </Plate>
      <Plate node={self.fail_box} size={[340, 44]} y={-93}>
        <Text role="title" fontSize={27} text="棋差一着，来日再战" grey />
      </Plate>
    </Picture>
    <node size={[590, 164]}>
      <RewardStrip self={self} />
      <Text node={self.limitText} fontSize={24} text="今日收益次数已达上限" />
    </node>
  </Ranked>
));
