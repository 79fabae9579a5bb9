import { BigPage, Btn, COLOR, Picture, Plate, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { RULES } from '#s/m/kuaFu/ids';
import { RlcFgt } from '#s/m/kuaFu/rlcFgt/v/RlcFgt';

const fact = { role: 'light', align: 'left', x: -136, size: [272, 28] } as const;

const area = (
  <Picture height={298}>
    <Text name="name" role="title" fontSize={46} align="left" x={-304} y={106} />
    <Text name="boss" role="count" fontSize={22} color={COLOR.gold} align="left" x={-300} y={62} />
    <Plate name="facts" solid size={[300, 76]} x={-156} y={2}>
      <Text {...fact} name="holder" y={15} />
      <Text {...fact} name="best" y={-15} />
    </Plate>
    <ItemRow onDark side={76} gap={8} anchor={[0, 0.5]} x={-304} y={-92} />
    <Btn name="scores" form="s" tone="jade" text="积分排行" x={50} y={-104} />
    <Btn name="join" text="进入遗迹" x={218} y={-100} />
    <Btn name="closed" tone="off" text="未开放" x={218} y={-100} />
  </Picture>
);

export default view(RlcFgt, (self) => (
  <BigPage name="RlcFgt" grows="list" gap={8}>
    <VirtualList ref={self.list} render={self.renderArea} item={area} stretch={0.35} size={[652, 922]} />
    <node name="foot" size={[652, 66]}>
      <Help msgId={RULES.relic} x={-296} />
      <Text ref={self.hours} role="number" fontSize={23} align="left" x={-262} />
      <Btn name="commissions" tone="jade" text="委托" x={226} onTap={self.showCommissions} />
    </node>
  </BigPage>
));
