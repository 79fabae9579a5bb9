/** The roots of a `CardCell` and of a `CardDetail`. */
import type { Bindings, Element } from '#engine/markup';
import {
  art,
  Badge,
  Card,
  COLOR,
  Column,
  DialogPage,
  Plate,
  place,
  Rich,
  Row,
  type Size2,
  Tabs,
  Text,
  tappable,
} from '#kit';
import type { CardCell } from '#s/com/v/CardCell';
import type { CardDetail } from '#s/com/v/CardDetail';
import { Attrs, Cost } from './growth';
import { FullMark, MainBtn } from './skinParts';
import { Power } from './widgets';

const PAINTING = [186, 250] as const;

/** A `still` one takes no taps. */
export function CardFace({ self, name, still }: { self: Bindings<CardCell>; name: string; still?: boolean }) {
  const face = (
    <node name={name} size={[200, 264]}>
      <sprite name="kuang" ref={self.kuang} size={[200, 264]} />
      <sprite name="iconbg" ref={self.iconbg} size={PAINTING} />
      <sprite name="noActBg" node={self.noActBg} src={art('white')} color={COLOR.veil} size={PAINTING} opacity={140} />
      <Plate name="noAct" solid size={[104, 36]} y={-52} node={self.noAct}>
        <Text role="light" text="未激活" />
      </Plate>
      <node name="effect" node={self.aniNd} />
      <Text
        name="name"
        ref={self.nameLb}
        role="title"
        fontSize={26}
        lineHeight={28}
        anchor={[0.5, 1]}
        x={-72}
        y={118}
      />
      <Row name="star" gap={0} anchor={[1, 0.5]} x={86} y={104}>
        <sprite src={art('star-on')} size={[28, 28]} />
        <Text ref={self.starLb} role="count" fontSize={24} />
      </Row>
      <Text name="level" ref={self.levelLb} role="count" align="right" x={86} y={74} />
      <Plate solid name="zhanBg" node={self.zhanBg} size={[170, 34]} y={-102}>
        <Text role="light" color={COLOR.gold} fontSize={19} text="战力" x={-50} />
        <Text ref={self.zhanLb} role="count" size={[100, 28]} x={24} />
      </Plate>
      <Badge node={self.redNd} x={92} y={124} active={false} />
    </node>
  );
  return still ? face : tappable(face, { onTap: self.onTap });
}

/** `card` is a still cell of the kind, bound to `self.cardNd`. */
export function CardPopup({
  self,
  card,
  size = [650, 894],
}: {
  self: Bindings<CardDetail>;
  card: Element;
  size?: Size2;
}) {
  const tabs = (
    <Tabs
      node={self.togCon}
      texts={['升星', '强化']}
      tabWidth={170}
      refs={[self.toggles[0], self.toggles[1]]}
      onChange={self.onTab}
    />
  );
  const marked = tabs.children.map((tab, at) =>
    place(tab, { children: <Badge node={self.redArr[at]} x={86} y={22} scale={0.8} /> }),
  );
  const star = { src: art('star-on'), size: [26, 26] } as const;
  return (
    <DialogPage size={size} gap={10}>
      <Card deep size={[590, 372]}>
        <sprite src={art('rays')} size={[360, 360]} color="#fff3c8" />
        <node y={-112}>
          {place(card, { y: 142, scale: 1.1 })}
          <node name="cardAni" node={self.cardAni} />
        </node>
        <Power ref={self.zhanNd} y={-152} />
      </Card>
      {{ ...tabs, children: marked }}
      <Row height={206} gap={10}>
        <Card name="currNd" size={[290, 206]}>
          <Row y={74} gap={2}>
            <Text name="currTl" ref={self.currTl} role="heading" />
            <sprite node={self.currStar} {...star} />
          </Row>
          <Rich ref={self.currRt} lineHeight={44} y={-20} />
        </Card>
        <Card name="nextNd" node={self.nextNd} size={[290, 206]}>
          <Row y={74} gap={2}>
            <Text name="nextTl" ref={self.nextTl} role="heading" color={COLOR.greenInk} />
            <sprite node={self.nextStar} {...star} />
          </Row>
          <Attrs ref={self.nextLy} columns={1} width={270} anchor={[0.5, 1]} y={42} />
        </Card>
      </Row>
      <Column height={134} gap={6} justify="center">
        <Cost ref={self.costIm} />
        <MainBtn name="btnAct" node={self.btnAct} text="激活" onTap={self.jCost} />
        <MainBtn name="btnStar" node={self.btnStar} text="升星" onTap={self.jCost} />
        <MainBtn name="btnUp" node={self.btnUp} text="强化" onTap={self.upCost} />
        <FullMark node={self.fullNd} text="已满级" />
      </Column>
    </DialogPage>
  );
}
