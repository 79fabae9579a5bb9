/*
 * Builds the WantUI page: a picture with the figure, its power and the present goal, above a
 * virtual list of ways. The row is a view of its own, bound to WntItm, and the page hands it to
 * the list as the item that renderWay is called for. Row and page share no state here; a row's
 * button calls go on its own component.
 */
import { art, Badge, Bar, BigPage, Btn, Card, COLOR, Picture, Plate, Stars, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { WantUI } from '#s/m/iWant/v/WantUI';
import { WntItm } from '#s/m/iWant/v/WntItm';

/**
 * The stars start with none lit, and the texts and the icon start empty, so a row shows nothing
 * useful until its component has filled it.
 */
const row = view(WntItm, (self) => (
  <Card name="WntItm" height={122}>
    <sprite ref={self.icon} size={[88, 88]} x={-264} />
    <Text ref={self.title} role="heading" align="left" x={-206} y={30} />
    <Stars node={self.stars} lit={0} x={10} y={30} />
    <Text ref={self.desc} fontSize={20} align="left" size={[390, 28]} x={-206} y={-6} />
    <Text ref={self.score} role="caption" fontSize={19} align="left" x={-206} y={-36} />
    <Text ref={self.progress} role="number" fontSize={19} align="left" x={-104} y={-36} />
    <Btn name="go" node={self.btnGo} form="s" tone="jade" text="前往" x={250} onTap={self.go} />
  </Card>
));

/**
 * The claim button, the grey waiting button and the claimed seal lie on nearly the same spot (y
 * -114, -114 and -110), so one of them should be visible at a time. Both buttons call claim, which
 * therefore also runs on a tap while the goal is unmet.
 */
export default view(
  WantUI,
  (self) => (
    <BigPage name="WantUI" grows="list" gap={10}>
      <Picture src="i/m/iWant/top" height={340}>
        <sprite src={art('dais')} x={-204} y={-96} scale={0.5} />
        <node name="figure" node={self.figure} x={-204} y={-90} scale={1.1} />
        <Plate solid size={[200, 38]} x={-204} y={-140}>
          <sprite src="i/com/attr/power" x={-74} />
          <Text ref={self.power} role="count" fontSize={23} color={COLOR.gold} x={12} />
        </Plate>
        <Plate solid name="goal" size={[384, 308]} x={118}>
          <Text ref={self.goalName} role="title" fontSize={36} y={120} />
          <Text ref={self.condition} role="light" y={80} />
          <Bar ref={self.bar} tone="amber" size={[320, 24]} y={48} label={{ ref: self.barText }} />
          <ItemRow node={self.prizes} side={76} y={-20} onDark />
          <Btn name="btnClaim" node={self.btnClaim} text="领取" y={-114} onTap={self.claim}>
            <Badge x={78} y={22} />
          </Btn>
          <Btn name="btnWait" node={self.btnWait} tone="off" text="未达成" y={-114} onTap={self.claim} />
          <sprite name="allDone" node={self.allDone} src={art('seal-claimed')} y={-110} />
        </Plate>
      </Picture>
      <VirtualList ref={self.list} render={self.renderWay} item={row} size={[652, 650]} gap={4} />
    </BigPage>
  ),
  { dontChangeTitleByBtn: true, defultTitle: '我要变强' },
);
