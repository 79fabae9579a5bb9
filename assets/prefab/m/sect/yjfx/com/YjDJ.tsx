/*
 * Shows a sect's name and four figures on one plate.
 */
import { COLOR, Plate, Text, view } from '#kit';
import { YjDJ } from '#s/m/sect/yjfx/v/race/YjDJ';

export default view(YjDJ, (self) => {
  // The order of the keys is the order of the rows, which go from y 28 down to -80 in steps of 36.
  // It is built in here because it needs the refs in self.
  const figures = { 登剑人数: self.numLab, 运功加速: self.yunGonLab, 飞剑速度: self.speedLab, 总战力: self.fvLab };
  return (
    <node name="YjDJ">
      <Plate solid size={[460, 214]} y={250}>
        <Text ref={self.sectNameLab} name="sect" role="title" fontSize={32} y={72} />
        {Object.entries(figures).map(([text, ref], at) => (
          <node y={28 - 36 * at}>
            <Text role="light" text={text} align="left" x={-150} />
            <Text ref={ref} role="count" color={COLOR.gold} align="right" x={150} />
          </node>
        ))}
      </Plate>
    </node>
  );
});
