import { Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Level } from '#prefab/m/arena/parts';
import { WZRkRd } from '#s/m/match/king/v/WZRkRd';

export default view(WZRkRd, (self) => (
  <DialogPage name="WZRkRd" size={[650, 414]}>
    <Card deep size={[590, 310]}>
      <Level ref={self.level} x={-186} scale={1.15} />
      <Text role="heading" text="每日段位奖励" x={96} y={122} />
      <ItemRow node={self.daily} x={96} y={56} />
      <Text ref={self.weeklyText} role="heading" x={96} y={-22} />
      <ItemRow node={self.weekly} x={96} y={-88} />
    </Card>
  </DialogPage>
));
