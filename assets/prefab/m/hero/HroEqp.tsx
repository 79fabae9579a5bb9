import { art, Bar, Btn, Card, Column, Picture, Plate, RoundBtn, Row, Tabs, Text, tappable, view } from '#kit';
import { Edge, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { AtTop } from '#prefab/m/grade/marks';
import { HroEqp } from '#s/m/hero/v/equip/HroEqp';
import { Effect, PieceSlots, UnderCards } from './parts';

const STAGE = 382;

export default view(HroEqp, (self) => {
  const twoButtons = (tab: number, name: string, verb: string, panel: string) => (
    <Column name={panel} node={self.panels[tab]} width={200} gap={8} x={170} y={-22}>
      <Btn name={name} width={200} text={verb} onTap={self.onOnce} />
      <Btn name={`${name}OK`} width={200} tone="jade" text={`一键${verb}`} onTap={self.onAtOnce} />
    </Column>
  );
  return (
    <UnderCards name="HroEqp">
      <Picture src="i/m/hero/forge" height={STAGE}>
        <Stand y={-86} />
        <sprite src={art('rays')} size={[340, 340]} color="#ffe6a0" opacity={150} y={10} />
        <sprite name="iBorder" ref={self.iBorder} size={[156, 156]} y={10} />
        {tappable(<sprite name="iIcon" ref={self.iIcon} size={[128, 128]} y={10} />, { onTap: self.onIcon })}
        <PieceSlots nodes={[0, 1, 2, 3].map((at) => self.equipList[at])} onSlot={self.onSlot} />
        <Edge side="top" height={STAGE}>
          <Plate solid size={[240, 48]} y={156}>
            <Text name="tName" ref={self.tName} role="name" fontSize={28} />
          </Plate>
          <RoundBtn kind="help" name="bHelp" x={286} y={152} onTap={self.onHelp} />
        </Edge>
        <Edge side="bottom" height={STAGE}>
          <Power ref={self.nFv} y={-158} />
        </Edge>
      </Picture>
      <Tabs name="works" node={self.workTabs} texts={['打造', '强化', '精炼']} tabWidth={170} onChange={self.onTab} />
      <Effect ref={self.effect} />
      <Plate solid name="nNoEquip" node={self.nNoEquip} size={[652, 152]} active={false}>
        <Text role="light" fontSize={26} text="尚未穿戴此装备，请先打造" />
      </Plate>
      <Card size={[652, 214]}>
        <node name="step" node={self.nStep}>
          <Bar
            name="progJL"
            ref={self.progJL}
            tone="blue"
            width={370}
            x={-116}
            y={76}
            label={{ ref: self.tProgress }}
          />
          <Text name="tLimit" ref={self.tLimit} role="number" fontSize={22} x={170} y={76} />
          <Row name="nNeed" node={self.nNeed} height={120} gap={24} x={-130} y={-20} />
          <node name="nDaZ" node={self.panels[0]} x={170} y={-14}>
            <Btn name="bDoDaZ" form="l" text="打造" onTap={self.onOnce} />
          </node>
          {twoButtons(1, 'bDoSth', '强化', 'nSth')}
          {twoButtons(2, 'bDoJL', '精炼', 'nJL')}
        </node>
        <AtTop node={self.nFull} text="已达上限" />
      </Card>
    </UnderCards>
  );
});
