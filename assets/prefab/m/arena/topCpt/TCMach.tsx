import { Btn, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Countdown } from '#prefab/com/widgets';
import { TCMach } from '#s/m/arena/topCpt/v/TCMach';
import { Versus } from './com/versus';

export default view(TCMach, (self) => (
  <Popup self={self} name="TCMach" size={[650, 520]} title="巅峰对决" stays>
    <Versus left={self.own} right={self.other} />
    <node size={[590, 140]}>
      <node name="btn_bottom" node={self.btn_bottom}>
        <Countdown ref={self.l_time} timeFm="i:s" endLb="00:00" suffix=" 内未准备视为弃权" y={46} />
        <Btn name="btn_Ready" node={self.btn_Ready} form="l" text="准备" onTap={self.ready} y={-22}>
          <node name="effect" />
        </Btn>
      </node>
      <Countdown ref={self.fight_Time} bTmFm={false} endLb="0" suffix="秒后开战" fontSize={40} active={false} />
    </node>
  </Popup>
));
