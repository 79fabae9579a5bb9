import { Mask } from '#engine';
import { art, Badge, BigPage, Btn, Card, Picture, Plate, place, Row, Scroll, Text, tappable, use, view } from '#kit';
import { Help, Power } from '#prefab/com/widgets';
import { CODEX_RULES } from '#s/m/shsjt/ids';
import { SHZJ } from '#s/m/shsjt/v/SHZJ';
import { SHZJCard } from '#s/m/shsjt/v/SHZJCard';
import { SHZJTab } from '#s/m/shsjt/v/SHZJTab';
import { SHZJTopTab } from '#s/m/shsjt/v/SHZJTopTab';

const CHAPTER = [204, 104] as const;

const chapter = view(SHZJTab, (self) =>
  tappable(
    <node name="ZJTabPfb" size={CHAPTER}>
      <sprite ref={self.tabSp} size={[CHAPTER[0] - 8, CHAPTER[1] - 8]} />
      <sprite src={art('frame-art')} size={CHAPTER} />
      <sprite ref={self.nameSp} />
      <sprite name="sltMk" node={self.sltMk} src={art('cell-chosen')} size={CHAPTER} />
    </node>,
    { onTap: self.onTap },
  ),
);

const head = view(SHZJTopTab, (self) =>
  tappable(
    <node name="topTabPfb" size={[104, 104]}>
      <sprite src={art('cell-0')} size={[96, 96]} />
      <node name="headBox" node={self.headBox} scale={0.9} />
      <sprite name="sltMk" node={self.sltMk} src={art('cell-chosen')} size={[92, 92]} />
      <Text name="lvLab" ref={self.lvLab} role="count" align="right" x={44} y={-34} />
      <Badge node={self.RedDotNd} x={42} y={42} />
    </node>,
    { onTap: self.onTap },
  ),
);

const card = view(SHZJCard, (self) => (
  <node name="AniPfb">
    <sprite src={art('dais')} size={[350, 96]} y={-12} />
    <node scale={1.1}>
      <node name="figure" node={self.figure} />
    </node>
    {tappable(<node name="touch" size={[260, 300]} y={130} />, { onTap: self.onFigure })}
    <Plate solid size={[330, 52]} y={-64}>
      <Text name="nameLab" ref={self.nameLab} role="title" fontSize={35} size={[310, 48]} />
    </Plate>
    <node name="controls" node={self.controls}>
      <Power ref={self.power} y={-122} />
      <Row y={-196} x={120} gap={30}>
        <Btn
          name="rewardBtn"
          node={self.rewardBtn}
          form="l"
          tone="jade"
          width={200}
          text="奖励"
          onTap={self.showRewards}
        >
          <Badge x={88} y={28} />
        </Btn>
        <Btn name="infoBtn" node={self.infoBtn} form="l" width={200} text="升级" onTap={self.showInfo}>
          <Badge x={88} y={28} />
        </Btn>
      </Row>
    </node>
  </node>
));

export default view(SHZJ, (self) => (
  <BigPage name="SHZJ" grows="picture" most={320} gap={8}>
    <Scroll
      name="topSv"
      content={self.entryBox}
      horizontal
      size={[652, 128]}
      gap={18}
      padding={22}
      inset={8}
      ground={<Card deep />}
    >
      {head}
    </Scroll>
    <Picture ref={self.scenery} height={740}>
      <node
        name="carousel"
        node={self.dragArea}
        size={[644, 732]}
        pin={{ left: 4, right: 4, top: 4, bottom: 4 }}
        with={[use(Mask)]}
      >
        <node name="aniBox" node={self.aniBox} y={-414} />
      </node>
      {place(card, { node: self.AniPfb, active: false })}
      <Help name="helpBtn" msgId={CODEX_RULES} x={-282} pin={{ top: 10 }} />
    </Picture>
    <Scroll name="tabSv" ref={self.tabSv} content={self.chapterBox} horizontal size={[652, 116]} gap={14} padding={6}>
      {chapter}
    </Scroll>
  </BigPage>
));
