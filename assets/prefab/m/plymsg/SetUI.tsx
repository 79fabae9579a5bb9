import { Card, Grid, Heading, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Tick } from '#prefab/m/set/parts';
import { SWITCH_TEXTS } from '#s/m/plymsg/switches';
import { SetUI } from '#s/m/plymsg/v/SetUI';

const GROUPS = [
  { title: '声音', icon: 'horn', from: 0, to: 2, height: 96 },
  { title: '场景显示', icon: 'map', from: 2, to: 10, height: 180 },
  { title: '战斗速度', icon: 'fast', from: 10, to: 13, height: 96 },
];

export default view(SetUI, (self) => (
  <Popup self={self} name="SetUI" size={[650, 660]} title="更多设置" gap={8}>
    {GROUPS.flatMap(({ title, icon, from, to, height }) => [
      <Heading text={title} line={180} />,
      <Card deep size={[590, height]}>
        <sprite src={`i/com/medal/${icon}`} x={-242} />
        <Grid width={480} gap={0} x={48}>
          {SWITCH_TEXTS.slice(from, to).map((text, at) => (
            <Tick name={`chk${from + at + 1}`} node={self.boxes[from + at]} text={text} width={158} />
          ))}
        </Grid>
      </Card>,
    ])}
    <Text role="caption" fontSize={20} text="VIP9解锁三倍速度" />
  </Popup>
));
