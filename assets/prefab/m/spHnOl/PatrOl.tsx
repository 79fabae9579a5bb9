import { Btn, Paper, RoundBtn, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { PatrOl } from '#s/m/marry/v/tips/PatrOl';

export default view(PatrOl, (self) => (
  <Paper name="PatrOl" size={[560, 190]} y={200}>
    <Head ref={self.Head} x={-200} y={10} />
    <node name="vip" node={self.Vip} x={-200} y={-44} />
    <Text name="nick" ref={self.Name} role="name" fontSize={26} align="left" x={-130} y={42} />
    <Text text="你的伴侣上线了" align="left" x={-130} y={4} />
    <Text name="time_T" ref={self.time_T} role="number" x={-122} y={-40} />
    <Text role="caption" text="秒后关闭" align="left" x={-108} y={-40} />
    <Btn name="btn_ZH" text="打招呼" width={156} x={166} y={-24} onTap={self.greet} />
    <RoundBtn kind="close" onTap={self.colse} x={262} y={84} />
  </Paper>
));
