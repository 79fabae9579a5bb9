/*
 * Lays out the refining page: a cauldron with a level and experience plate, a filter line with a
 * type selector, a grid for picking items, and the button that refines them. The TunPan component
 * drives the bars, texts and filter nodes through refs, while PickGrid does the picking.
 */
import {
  art,
  Bar,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  DropDown,
  Picture,
  Plate,
  Row,
  Text,
  turning,
  use,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { PickGrid } from '#prefab/com/pickYield';
import { TunPan } from '#s/m/bag/v/refine/TunPan';

/**
 * Both experience bars take this size and the same x of 70, so they coincide. The current one
 * comes second and is trackless, which lets the amber bar of added experience show where it
 * reaches further.
 */
const BAR = [440, 28] as const;
/**
 * The select and unselect buttons take the same place, so they cover each other if both are
 * active. With a width of 150, x is BIG.right less half of that, which puts the button's right
 * edge on the page's edge.
 */
const all = { form: 's', tone: 'jade', width: 150, x: BIG.right - 75 } as const;

/**
 * ndNo is a touch area of 2000 by 3200, far beyond the page, that calls closeSelector on a tap. It
 * starts inactive so that it doesn't take touches from the page, and it precedes the selector and
 * buttons among its siblings. The filters node has zIndex 1 to lie above the picture and the grid.
 */
export default view(TunPan, (self) => (
  <BigPage name="TunPan" grows="pick" gap={10}>
    <Picture src="i/m/bag/top-refine" size={[BIG.width, 380]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[320, 320]} y={14} with={[turning(24)]} />
      <sprite src="i/m/bag/cauldron" size={[220, 220]} y={4} />
      <node name="effect" node={self.animNd} y={30} scale={2} />
      <Card name="bubble" size={[330, 52]} x={-146} y={150}>
        <Text ref={self.words} size={[300, 36]} />
      </Card>
      <Btn
        name="attributes"
        form="s"
        tone="paper"
        text="属性"
        width={100}
        onTap={self.showAttributes}
        pin={{ top: 14, right: 14 }}
      />
      <Plate solid name="level" size={[628, 60]} pin={{ bottom: 10 }}>
        <Text name="lblCurrentLv" ref={self.lblCurrentLv} role="title" fontSize={30} x={-250} />
        <sprite name="ndUpLv" node={self.ndUpLv} src={art('arrow-up')} x={-180} />
        <Bar ref={self.pbrAddExp} tone="amber" size={BAR} x={70} />
        <Bar ref={self.pbrCurrentExp} trackless size={BAR} x={70} />
        <Row name="exp" gap={0} x={70}>
          <Text ref={self.lblCurrentExp} role="count" fontSize={20} />
          <Text ref={self.lblAddExp} role="count" fontSize={20} color="#9dff9a" />
          <Text ref={self.lblMaxExp} role="count" fontSize={20} />
        </Row>
      </Plate>
    </Picture>
    <node name="filters" size={[BIG.width, 52]} zIndex={1}>
      <node
        name="ndNo"
        node={self.ndNo}
        size={[2000, 3200]}
        active={false}
        with={[use(Tap, { handler: self.closeSelector })]}
      />
      <DropDown name="typeSelector" ref={self.typeSelector} size={[220, 50]} x={BIG.left + 110} />
      <Btn {...all} name="ndSelectAll" node={self.ndSelectAll} text="全选" onTap={self.selectAll} />
      <Btn {...all} name="ndUnselectAll" node={self.ndUnselectAll} text="取消全选" onTap={self.unselectAll} />
    </node>
    <PickGrid bare ref={self.pick} height={460} />
    <Btn name="ndEngulf" node={self.takeButton} form="l" text="炼化" onTap={self.engulf} />
  </BigPage>
));
