/*
 * Supplies the pieces that the bounty views share: the row of chosen partners, the candidate
 * picker and the task card. They own no state; the view using them passes its `self`, and refs and
 * handlers go straight to that view's controller.
 */
import type { Bindings, NodeProps } from '#engine/markup';
import { Card, COLOR, place, Rich, Row, Stars, Tabs, type TabsProps, Text, use, VirtualList } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { HeadBox } from '#s/m/sect/offRwd/v/HeadBox';
import type { OfRwIt } from '#s/m/sect/offRwd/v/OfRwIt';
import type { PartnerBoard } from '#s/m/sect/offRwd/v/PartnerBoard';
import Box from './com/HeadBox';
import Slot from './com/OfHpPn';
import Candidate from './com/OHPItm';

/**
 * Narrowing to these bindings lets different controllers use the same parts, provided they offer a
 * PartnerBoard's slots and list.
 */
type Board = { self: Pick<Bindings<PartnerBoard>, 'slots' | 'chooseKind' | 'list' | 'listRender' | 'nobody'> };

/**
 * The row is built with a single slot that starts inactive, so it looks empty until the controller
 * acts on `self.slots`.
 */
export const Slots = ({ self }: Board) => (
  <Row name="slots" node={self.slots} gap={10}>
    {place(Slot, { active: false })}
  </Row>
);

/**
 * `height` is the list's alone; the tabs add 56. At 320 the node is 376 tall, from -188 to 188.
 * The list, shifted by -28, fills -188 to 132, and the tabs at y 162 take the band above. Five
 * lanes of 112-wide tiles with gaps of 6 need 584, which fits the 630 width, so a wider tile means
 * checking the lane count.
 */
export const Candidates = ({ self, height, kinds }: Board & { height: number; kinds?: TabsProps['refs'] }) => (
  <node name="candidates" size={[630, height + 56]}>
    <Tabs
      name="kinds"
      texts={['宠物', '天仙', '战神', '仙童']}
      refs={kinds}
      onChange={self.chooseKind}
      y={height / 2 + 2}
    />
    <VirtualList
      ref={self.list}
      render={self.listRender}
      item={Candidate}
      lanes={5}
      size={[630, height]}
      gap={6}
      inset={8}
      ground={<Card deep />}
      y={-28}
    />
    <Text node={self.nobody} role="heading" color={COLOR.caption} text="暂无此类伙伴" y={-28} />
  </node>
);

/** Children stand in the column on the right. */
export const TaskCard = ({
  self,
  name,
  children,
}: Pick<NodeProps, 'name' | 'children'> & { self: Bindings<OfRwIt> }) => (
  <Card name={name} size={[626, 140]}>
    <Text ref={self.title} role="heading" align="left" x={-294} y={42} />
    <Stars node={self.stars} lit={0} of={7} scale={0.8} x={-94} y={42} />
    <Rich ref={self.fate} role="caption" fontSize={19} align="right" x={294} y={42} />
    <ItemRow node={self.prizes} side={68} gap={4} anchor={[0, 0.5]} x={-296} y={-20} />
    {[0, 1, 2].map((at) =>
      place(Box, { scale: 0.56, x: 26 + 54 * at, y: -20, with: [use(HeadBox, { ref: self.team[at] })] }),
    )}
    <Text ref={self.time} role="number" fontSize={19} size={[136, 26]} x={236} y={-48} />
    <node name="action" x={236} y={-6}>
      {children}
    </node>
  </Card>
);
