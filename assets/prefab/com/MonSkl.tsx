/*
 * Shows four skill slots on a picture, with two buttons below that both call `sayComing`. The
 * chosen frame comes after the cells so that it lies on top of them, and it has no position of its
 * own here.
 */
import { art, Btn, Cell, DialogPage, Picture, Row, view } from '#kit';
import { MonSkl } from '#s/com/v/MonSkl';

/**
 * Centres 140 apart, even about the middle. The index also picks the node, quality and icon: the
 * slot at -210 has quality 2 and icon 1, the one at 210 quality 5 and icon 4.
 */
const SLOTS = [-210, -70, 70, 210];

export default view(
  MonSkl,
  (self) => (
    <DialogPage size={[650, 500]} gap={20}>
      <Picture src="i/com/top/ember" size={[590, 230]}>
        {SLOTS.map((x, index) => (
          <Cell
            name={`slot${index}`}
            node={self.nde_eqList[index]}
            quality={index + 2}
            icon={`i/m/sklIcn/sklIcn/${index + 1}`}
            x={x}
          />
        ))}
        <sprite name="chosen" node={self.nde_slt} src={art('cell-chosen')} size={[98, 98]} />
      </Picture>
      <Row gap={56}>
        <Btn name="btn_active" tone="jade" text="激活" onTap={self.sayComing} />
        <Btn name="btn_up" text="升级" onTap={self.sayComing} />
      </Row>
    </DialogPage>
  ),
  { title: '怪物技能' },
);
