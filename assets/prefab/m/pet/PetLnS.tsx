import { Badge, BigPage, Btn, Card, Column, Picture, place, Row, Tabs, Text, use, view } from '#kit';
import { Picker } from '#prefab/com/pet/picker';
import { CountBar, Help, Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { FuncType } from '#s/m/grade/FuncType';
import { PetFn } from '#s/m/pet/ids';
import { RULES } from '#s/m/pet/kinds';
import { PetPry } from '#s/m/pet/v/com/PetPry';
import { PetLnS } from '#s/m/pet/v/main/PetLnS';
import { PetSkl } from '#s/m/pet/v/main/PetSkl';
import { RId } from '#s/m/redDot/RId';
import { ZooFn } from '#s/m/sect/zoo/ids';
import { QualityFilter } from './com/figures';
import Attributes from './com/PetPry';
import Skills from './com/PetSk1';
import { Dais, Entrance, NamePlate, PetFigure } from './com/parts';

const SUB_PAGES = ['形象', '属性', '技能', '装备'];

export default view(PetLnS, (self) => (
  <BigPage name="PetLnS" grows="picture" gap={8}>
    <Picture src="i/m/pet/meadow" height={424}>
      <Dais y={-104}>
        <PetFigure ref={self.figure} node={self.needPet[0]} />
        <sprite name="awakening" ref={self.awakening} x={150} y={70} active={false} />
      </Dais>
      <Power ref={self.power} node={self.needPet[1]} pin={{ top: 14 }} />
      <Help msgId={RULES.pets} x={200} pin={{ top: 8 }} />
      <NamePlate ref={self.plate} node={self.needPet[2]} pin={{ bottom: 14 }} />
      <Column name="left" size={[80, 390]} gap={20} x={-274}>
        <Entrance name="codex" icon="btn_codex" onTap={self.codex}>
          <Dot id={RId.Pet_TU_Btn} x={30} y={30} />
        </Entrance>
        <Entrance name="capture" icon="btn_catch" functionId={ZooFn.park} onTap={self.capture} />
        <Entrance name="recycle" icon="btn_recycle" functionId={PetFn.recycling} onTap={self.recycle} />
      </Column>
      <Column name="right" size={[80, 390]} gap={20} x={274}>
        <Entrance name="positions" icon="btn_positions" onTap={self.positions} />
        <node name="forgeHolder" node={self.needPet[3]} size={[74, 74]}>
          <Entrance
            name="forge"
            icon="btn_forge"
            functionId={FuncType.PetDuanZao}
            node={self.btnForge}
            onTap={self.forge}
          />
        </node>
        <Entrance name="pill" icon="btn_pill" node={self.btnPill} onTap={self.usePill}>
          <node name="glow" node={self.pillGlow} />
        </Entrance>
        <Entrance name="evolve" icon="btn_evolve" node={self.btnEvolve} onTap={self.evolve} />
      </Column>
    </Picture>
    <node name="NodeTop" size={[652, 52]}>
      <Tabs
        name="subPages"
        texts={SUB_PAGES}
        tabWidth={156}
        refs={SUB_PAGES.map((_, at) => self.subTabs[at])}
        onChange={self.onSubTab}
      />
      <Badge name="reddot" node={self.equipmentDot} x={314} y={18} active={false} />
    </node>
    <node name="middle" size={[652, 190]}>
      <Card name="summary" node={self.subPages[0]} size={[652, 190]}>
        <Text name="attributes" ref={self.summary} role="number" fontSize={24} size={[620, 32]} y={58} />
        <Text text="经验" x={-268} y={12} />
        <CountBar ref={self.exp} size={[510, 26]} x={28} y={12} />
        <Row gap={30} y={-48}>
          <Btn name="details" text="详情" tone="paper" form="s" onTap={self.details} />
          <Btn name="show" text="展示" tone="paper" form="s" onTap={self.showInChat} />
          <Btn name="release" text="放生" tone="paper" form="s" onTap={self.release} />
        </Row>
      </Card>
      {place(Attributes, { node: self.subPages[1], with: [use(PetPry, { ref: self.attributes })] })}
      {place(Skills, { node: self.subPages[2], with: [use(PetSkl, { ref: self.skills })] })}
      <node name="equipment" node={self.subPages[3]} />
      <Card name="noPet" node={self.noPet} size={[652, 190]}>
        <Text role="heading" text="还没有灵宠，去捕捉或合成一只吧" />
      </Card>
    </node>
    <QualityFilter ref={self.qualities} />
    <Picker ref={self.picker} horizontal />
    <Row gap={60}>
      <node name="fightHolder" node={self.needPet[4]} size={[236, 76]}>
        <Btn
          name="fight"
          node={self.btnFight}
          label={{ ref: self.fightText }}
          text="出战"
          tone="jade"
          form="l"
          onTap={self.fight}
        >
          <Badge x={104} y={28} active={false} />
        </Btn>
      </node>
      <Btn name="cultivate" node={self.btnRaise} text="培养" form="l" onTap={self.cultivate}>
        <Badge name="img_hongdian" x={104} y={28} active={false} />
      </Btn>
    </Row>
  </BigPage>
));
