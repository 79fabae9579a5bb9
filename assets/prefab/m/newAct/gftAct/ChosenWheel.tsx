import { art, BIG, BigPage, Btn, Cell, Check, COLOR, Column, Plate, place, Row, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { DrawBar } from '#prefab/m/newAct/fndBao/fndXan/com/FdXBtn';
import { ChosenWheel } from '#s/m/newAct/gftAct/v/chosen/ChosenWheel';
import { WheelSlot } from '#s/m/newAct/gftAct/v/chosen/WheelSlot';
import { ReachRewards } from './reach';

const WHEEL = 'i/m/newAct/gftAct/chosen-wheel';
const SIDE = 72;
const FIGURE = { role: 'count', color: COLOR.gold } as const;

const slot = view(WheelSlot, (self) => (
  <node name="WheelSlot" size={[SIDE, SIDE]}>
    <sprite name="sel" node={self.light} src={art('glow')} color="#fff6a8" size={[190, 190]} active={false}>
      <sprite src={art('cell-chosen')} size={[SIDE + 16, SIDE + 16]} />
    </sprite>
    <ItemRow node={self.prize} side={SIDE} />
    {tappable(
      <Cell name="choose" node={self.empty} side={SIDE} quality={5}>
        <sprite src={art('round-plus')} size={[38, 38]} y={9} />
        <Text role="count" text="自选" fontSize={17} y={-21} />
      </Cell>,
      { onTap: self.choose },
    )}
    {tappable(
      <sprite name="change" node={self.change} src={art('tag')} size={[56, 28]} y={42}>
        <Text role="count" text="更换" fontSize={17} />
      </sprite>,
      { onTap: self.choose },
    )}
  </node>
));

export default view(ChosenWheel, (self) => (
  <BigPage name="ChosenWheel" grows="rewards/list" gap={6}>
    <ActivityHead rules ref={self.head} src="i/com/vista/heaven" size={[BIG.width, 640]}>
      <node name="wheel" y={12} scale={1.06}>
        <sprite src={WHEEL} />
        <sprite src={`${WHEEL}-rim`} />
        <Plate solid size={[150, 104]}>
          <Column gap={0} size={[150, 96]} justify="center">
            <Text role="light" text="剩余次数" />
            <Text name="leftTmsLab" ref={self.leftTmsLab} {...FIGURE} fontSize={40} />
          </Column>
        </Plate>
        <node name="rwdItemBox" node={self.rwdItemBox} />
        {place(slot, { node: self.rwdItem, active: false })}
      </node>
      <Btn name="GLNd" form="s" tone="jade" text="概率" width={100} x={262} y={-198} onTap={self.showOdds} />
      <Plate size={[116, 46]} x={-256} y={-198}>
        <Check name="skip" ref={self.skipAniMk} text="跳过" color={COLOR.light} onChange={self.onSkip} />
      </Plate>
      <Plate solid size={[624, 76]} y={-270}>
        <Row height={30} gap={2} y={17}>
          <Text role="light" text="每充值" />
          <Text ref={self.money1} {...FIGURE} />
          <Text role="light" text="元得1次，已充值" />
          <Text ref={self.moneyLab} {...FIGURE} />
          <Text role="light" text="，" />
          <Text ref={self.addTmsLab} role="light" />
        </Row>
        <RollingLog ref={self.rollLog} size={[600, 32]} line={{ fontSize: 18 }} y={-17} />
      </Plate>
    </ActivityHead>
    <node name="btnBox" size={[BIG.width, 72]}>
      <DrawBar ref={self.btnCpt} y={10} />
    </node>
    <ReachRewards ref={self.listCpt} height={276} />
  </BigPage>
));
