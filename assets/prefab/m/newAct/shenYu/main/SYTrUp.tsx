import { art, CloseHint, Plate, Text, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { SYTrUp } from '#s/m/newAct/shenYu/activity/v/pass/SYTrUp';

export default view(SYTrUp, (self) => (
  <Celebration name="SYTrUp" onTap={self.colse}>
    <sprite src={art('dais')} y={-70} />
    <sprite name="token" src="i/m/newAct/shenYu/passToken" y={110} />
    <Text role="title" fontSize={56} text="战令升级" y={330} />
    <Plate solid size={[300, 76]} y={-170}>
      <Text role="light" fontSize={26} text="当前等级" x={-50} />
      <Text name="LabelLv" ref={self.LabelLv} role="title" fontSize={44} x={70} y={1} />
    </Plate>
    <CloseHint y={-300} />
  </Celebration>
));
