/*
 * Builds the page for setting gems into equipment. Five sockets arch over the piece on the anvil,
 * a list below shows what the gems give, and three buttons lead to combining, inlay and raising.
 * EqpInlay gets sockets and rows as arrays and decides which of the stacked pictures in each
 * socket are visible.
 */
import { art, BIG, BigPage, Btn, Column, Heading, Plate, Rich, Row, Strip, Text, tappable, view } from '#kit';
import { SLOTS } from '#s/m/eqpDev/kinds';
import { EqpInlay } from '#s/m/eqpDev/v/gems/EqpInlay';
import { Anvil } from './parts';

/** An arch over the piece. */
const SOCKETS = [
  [-152, -20],
  [-128, 112],
  [0, 154],
  [128, 112],
  [152, -20],
];

/**
 * The sockets are tappable without a handler here, so the controller listens on them. SLOTS counts
 * from 1 and rows from 0, hence socket - 1. The list's height of 284 fits exactly five rows: 5 *
 * 52 plus four gaps of 6.
 */
export default view(EqpInlay, (self) => (
  <BigPage grows="picture">
    <Anvil self={self} top="inlay" light="#b0ffd8">
      {SOCKETS.map(([x, y], at) =>
        tappable(
          <node name={`socket${at + 1}`} node={self.sockets[at]} size={[84, 84]} x={x} y={y}>
            <sprite src={art('medal-teal')} size={[82, 82]} />
            <sprite name="gem" size={[60, 60]} />
            <sprite name="lock" src="i/com/b/img_suo2" />
            <sprite name="plus" src={art('round-plus')} size={[40, 40]} />
            <sprite name="up" src={art('arrow-up')} x={30} y={24} />
            <Plate solid size={[116, 26]} y={-52} />
            <Text role="light" fontSize={17} size={[110, 24]} y={-52} />
            <node name="effect" scale={0.6} />
          </node>,
        ),
      )}
      <Plate solid node={self.warning} size={[260, 38]} y={-222}>
        <Text role="light" text="需穿戴装备才可镶嵌" />
      </Plate>
    </Anvil>
    <Heading text="宝石属性" />
    <Column size={[BIG.width, 284]} gap={6}>
      {SLOTS.map((socket) => (
        <Strip node={self.rows[socket - 1]} size={[BIG.width, 52]}>
          <sprite name="icon" size={[34, 34]} x={-170} />
          <Text fontSize={24} align="left" x={-136} />
        </Strip>
      ))}
    </Column>
    <Rich ref={self.raiseCost} fontSize={22} />
    <Row gap={20}>
      <Btn name="toCombining" tone="paper" text="宝石合成" onTap={self.toCombining} />
      <Btn name="inlay" node={self.btnInlay} form="l" text="一键镶嵌" onTap={self.inlay} />
      <Btn name="raiseGem" node={self.btnRaise} tone="jade" text="宝石升级" onTap={self.raiseGem} />
    </Row>
  </BigPage>
));
