import { BIG, BigPage, Btn, Card, Heading, Plate, RoundBtn, Row, Tabs, Text, tappable, VirtualList, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { Edge, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { AtTop } from '#prefab/m/grade/marks';
import { HSMain } from '#s/m/rahi/huanshou/v/HSMain';
import { BeastHead, NamePlate, Rarity, Strips, Vista } from '../parts';

const STAGE = 376;

export default view(HSMain, (self) => (
  <BigPage
    name="HSMain"
    grows="picture"
    gap={6}
    over={
      <Vista
        name="nEmpty"
        node={self.nEmpty}
        mood="moon"
        size={[BIG.width, BIG.height]}
        pin={{ top: 640 - BIG.top, bottom: 640 + BIG.bottom }}
      >
        <Stand y={20}>
          <sprite src="i/m/rahi/huanShou/egg_111363" scale={1.3} y={70} />
        </Stand>
        <Plate solid size={[520, 200]} y={-190}>
          <Text role="light" fontSize={25} text="还没有幻兽，去孵化一枚幻兽蛋吧" y={52} />
          <Btn name="bEggs" form="l" text="前往孵化" y={-32} onTap={self.onEggs} />
        </Plate>
      </Vista>
    }
  >
    <Card deep node={self.nOwned[0]} height={130}>
      <VirtualList
        horizontal
        ref={self.list}
        render={self.renderBeast}
        item={<BeastHead />}
        size={[524, 124]}
        gap={0}
        x={-50}
      />
      <Text name="tBag" ref={self.tBag} role="number" x={272} y={-38} />
      <Text role="caption" text="背包" x={272} y={44} />
      <RoundBtn kind="plus" name="bEnlarge" x={272} y={4} onTap={self.onEnlarge} />
    </Card>
    <Vista node={self.nOwned[1]} mood="moon" height={STAGE}>
      <Stand y={-104}>
        <node name="nAvatar" node={self.nAvatar} />
      </Stand>
      <Edge side="top" height={STAGE}>
        <NamePlate ref={self.tName} y={156}>
          <Rarity ref={self.iRarity} />
        </NamePlate>
        <sprite name="jpIcon" node={self.jpIcon} src="i/m/rahi/huanShou/jp" x={160} y={100} />
        <RoundBtn kind="help" x={286} y={152} onTap={self.onHelp} />
        <node name="nChart" node={self.nChart} x={-234} y={88} />
      </Edge>
      <Edge side="bottom" height={STAGE}>
        <StageBtn name="bDomain" src="i/m/rahi/huanShou/btn_study" text="领域" x={268} y={-20} onTap={self.onStudy} />
        <StageBtn
          name="bRefine"
          src="i/m/rahi/huanShou/btn_refine"
          text="炼化"
          x={268}
          y={-126}
          onTap={self.onRefine}
        />
        <Btn
          name="bAttach"
          form="s"
          tone="jade"
          text="附体"
          label={{ ref: self.tAttach }}
          x={-250}
          y={-150}
          onTap={self.onCarry}
        />
        <Power ref={self.power} y={-156} />
      </Edge>
    </Vista>
    <Tabs
      name="lines"
      node={self.nOwned[2]}
      texts={['升级', '进化', '超进化']}
      tabWidth={160}
      refs={[0, 1, 2].map((at) => self.tabs[at])}
      onChange={self.onTab}
    />
    <Card node={self.nOwned[3]} height={424}>
      <node name="nLevel" node={self.nLevel}>
        <Heading label={{ ref: self.tLevel }} y={186} />
        <Attrs ref={self.attrs} width={624} y={102} />
        <Row height={46} gap={16} y={10}>
          <Text role="heading" text="幻兽资质" />
          <Btn name="bAptitudes" form="s" tone="paper" width={96} text="详情" onTap={self.onAptitudes} />
        </Row>
        {tappable(
          <Strips node={self.nAptitudes} width={624} y={-52}>
            <Text fontSize={20} />
          </Strips>,
          { onTap: self.onAptitudes },
        )}
        <node node={self.nStep}>
          <Cost ref={self.cost} x={-136} y={-146} />
          <Btn name="bLevel" node={self.bUp} form="l" text="升级" x={186} y={-146} onTap={self.onUp} />
        </node>
        <AtTop node={self.nFull} y={-136} />
      </node>
      <node name="nLine" node={self.nLine} />
    </Card>
  </BigPage>
));
