import type { NodeProps, Settings } from '#engine/markup';
import {
  art,
  BigPage,
  Btn,
  Card,
  Heading,
  Plate,
  place,
  Rich,
  Scroll,
  SingleList,
  Tabs,
  Text,
  tappable,
  view,
} from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { ARROWS, Edge, ListArrows, StageBtn } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { AtTop } from '#prefab/m/grade/marks';
import { PlateParts } from '#s/m/rahi/v/plate/PlateParts';
import { RahChp } from '#s/m/rahi/v/plate/RahChp';
import PlateCell from './com/RahLIt';
import SkillCell from './com/RSkillItem';
import { NamePlate, piecePlaces, Vista } from './parts';

const STAGE = 436;
const PIECE = [112, 76] as const;

function Parts({ ref }: Pick<Settings<PlateParts>, 'ref'>) {
  return view(
    PlateParts,
    (self) => (
      <node name="parts">
        <sprite src={art('rays')} size={[520, 420]} color="#ffd877" opacity={110} />
        {piecePlaces(...PIECE).map((spot, at) =>
          tappable(
            <node name={`part${at + 1}`} node={self.pieces[at]} size={PIECE} {...spot}>
              <sprite name="image" size={PIECE} />
              <Text name="mark" role="count" align={at % 2 ? 'right' : 'left'} x={at % 2 ? 48 : -48} y={-22} />
              <sprite name="chosen" src={art('cell-chosen')} size={PIECE} />
            </node>,
            { onTap: self.onPiece },
          ),
        )}
        <sprite ref={self.iEdge} size={[232, 312]} />
        <node name="glow" node={self.nGlow} scale={5} opacity={120} />
      </node>
    ),
    { ref },
  );
}

const NotWorn = (props: NodeProps) => <Text role="heading" text="该部位尚未镶嵌" y={-84} {...props} />;

export default view(RahChp, (self) => (
  <BigPage name="RahChp" grows="picture" gap={6}>
    <SingleList
      horizontal
      ref={self.nList}
      list={ARROWS}
      render={self.onRederList}
      item={PlateCell}
      size={[652, 216]}
      gap={20}
      padding={16}
      inset={8}
      ground={<Card deep />}
    >
      <ListArrows />
    </SingleList>
    <Vista mood="abyss" height={STAGE}>
      <Parts ref={self.nEahIcn} />
      <Edge side="top" height={STAGE}>
        <NamePlate ref={self.tName} y={187} />
      </Edge>
      <node name="suitSkill" node={self.nSuitSkill} x={236}>
        {place(SkillCell, { y: 16 })}
        <Plate solid size={[104, 32]} y={-46}>
          <Text role="light" fontSize={20} text="套装技能" />
        </Plate>
      </node>
      <StageBtn
        name="bMaster"
        node={self.bMaster}
        src="i/m/rahi/btn_master"
        text="强化大师"
        plate={104}
        x={236}
        onTap={self.onMaster}
      >
        <Text name="tMaster" ref={self.tMaster} role="count" y={-66} />
      </StageBtn>
      <Edge side="bottom" height={STAGE}>
        <Power ref={self.nZhanli} y={-188} />
      </Edge>
    </Vista>
    <Tabs
      name="works"
      texts={['套装', '强化', '升星']}
      tabWidth={160}
      refs={[0, 1, 2].map((at) => self.tabs[at])}
      onChange={self.onTab}
    />
    <Card height={278}>
      <node name="nSuit" node={self.nSuit}>
        <Rich
          name="rSuitEffct"
          ref={self.rSuitEffct}
          align="left"
          width={590}
          lineHeight={38}
          anchor={[0, 1]}
          x={-295}
          y={122}
        />
        <Btn name="bOKIn" node={self.bOKIn} form="l" text="一键镶嵌" y={-86} onTap={self.onWear} />
        <AtTop node={self.nFull1} text="已集齐" y={-86} />
      </node>
      <node name="nSth" node={self.nSth}>
        <Heading line={150} label={{ ref: self.tPartName1 }} y={113} />
        <Attrs ref={self.nAttr} width={624} y={46} />
        <node node={self.nSthStep}>
          <Cost ref={self.sthCost} y={-22} />
          <Btn name="bSth" node={self.bSth} form="l" text="一键强化" y={-86} onTap={self.onSth} />
        </node>
        <AtTop node={self.nFull2} y={-60} />
        <NotWorn node={self.nNot2} />
      </node>
      <node name="nStar" node={self.nStar}>
        <Heading line={150} label={{ ref: self.tPartName2 }} y={113} />
        <Attrs ref={self.nStarAttr} width={624} y={52} />
        <Scroll grid content={self.nUnlocks} size={[600, 52]} gap={0} padding={0} y={-18}>
          <Text fontSize={19} size={[300, 26]} />
        </Scroll>
        <node node={self.nStarStep} y={-90}>
          <Cost ref={self.starCost} x={-136} />
          <Btn name="bStar" node={self.bStar} form="l" text="升星" x={180} onTap={self.onStar} />
        </node>
        <AtTop node={self.nFull3} text="已满星" y={-60} />
        <NotWorn node={self.nNot3} />
      </node>
    </Card>
  </BigPage>
));
