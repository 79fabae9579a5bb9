/** The two shared pages of skins: `SkinsOf` for a window's `SkinPage`, `ExtensionPage` as the root of a `SknExtUp`. */
import type { Label } from '#engine';
import type { Bindings, Children, Settings } from '#engine/markup';
import {
  art,
  Badge,
  BigPage,
  Card,
  COLOR,
  Line,
  Picture,
  Plate,
  place,
  Rich,
  RoundBtn,
  Row,
  SingleList,
  Text,
  tappable,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, SkillCell } from '#prefab/com/growth';
import CostCell from '#prefab/com/SkExtCot';
import Head from '#prefab/com/SkUpHed';
import { Power } from '#prefab/com/widgets';
import { SkinPage } from '#s/com/v/SkinPage';
import { SKIN_FIELDS, STRIP } from '#s/com/v/SkinStrip';
import type { SknExtUp } from '#s/com/v/SknExtUp';
import {
  ARROWS,
  Edge,
  FullMark,
  ListArrows,
  MainBtn,
  SkillRow,
  SkinList,
  SkinName,
  StageBtn,
  Stand,
  StarRow,
} from './skinParts';

export const SKIN_BACKDROP = 'i/com/prev/bg_pifu1_banner';
const STAGE = 490;

function Total({ text, value, y }: { text: string; value: Settings<Label>['ref']; y: number }) {
  return (
    <node y={y}>
      <Text role="light" fontSize={17} color={COLOR.gold} text={text} y={11} />
      <Text ref={value} role="count" fontSize={19} size={[114, 26]} y={-11} />
    </node>
  );
}

type SkinsProps = Pick<Settings<SkinPage>, 'ref'> & { tabs?: readonly string[]; src?: string; onStage?: Children };

/** `onStage` lies on the picture. */
export function SkinsOf({ ref, tabs = SKIN_FIELDS, src = SKIN_BACKDROP, onStage }: SkinsProps) {
  return view(
    SkinPage,
    (self) => (
      <BigPage name="SkinPage" grows="picture" gap={6}>
        <Picture src={src} ref={self.backdrop} height={STAGE}>
          <Stand node={self.stand} y={-100}>
            <node name="aura" node={self.gradEfNd} />
            <node name="figure" node={self.ndAvatar} />
          </Stand>
          <Edge side="top" height={STAGE}>
            <SkinName ref={self.namePlate} y={202} />
            <Plate solid name="totals" node={self.totals} size={[124, 158]} x={-253} y={152}>
              <Total text="皮肤总战力" value={self.LabelFightvalue} y={49} />
              <Total text="已激活" value={self.LabelCount} y={0} />
              <Total text="当前幻化" value={self.LabelName} y={-49} />
            </Plate>
            {tappable(
              <node name="NodeBtnLink" node={self.NodeBtnLink} size={[88, 96]} x={262} y={178}>
                <sprite name="icon" ref={self.emblem} size={[90, 90]} y={10} />
                <Plate solid size={[80, 32]} y={-36}>
                  <Text ref={self.emblemMark} role="light" fontFamily="serif" fontSize={20} />
                </Plate>
              </node>,
              { onTap: self.onLinkClicked },
            )}
          </Edge>
          <Edge side="bottom" height={STAGE}>
            <StarRow node={self.lytStar} y={-160} />
            <Power ref={self.power} y={-208} />
            <Plate solid name="bonus" node={self.bonus} size={[136, 60]} x={-246} y={-202}>
              <Text ref={self.labelDesc} role="light" fontSize={18} color="#8dff9e" width={112} />
            </Plate>
            <StageBtn
              name="btnHua"
              node={self.btnHua}
              src="i/com/g/btn_zhanshen_pifu_huanhua"
              text="幻化"
              onTap={self.wear}
              x={262}
              y={-182}
            />
            <StageBtn
              name="btnNoH"
              node={self.btnNoH}
              src="i/m/skin/btn_tuoxia"
              text="脱下"
              onTap={self.takeOff}
              x={262}
              y={-182}
            />
            <Card name="SpriteUnActive" node={self.SpriteUnActive} size={[128, 60]} x={248} y={-202}>
              <sprite src="i/com/b/img_weijihuo" />
            </Card>
          </Edge>
          {onStage}
        </Picture>
        <SkinList ref={self.strip} tabs={tabs} />
        <Card name="SkillFrame" height={198}>
          <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={87} />
          <Line width={600} y={1} />
          <SkillRow ref={self.skills} y={-47} />
        </Card>
        <node name="foot" size={[652, 84]}>
          <node name="ndBasic" node={self.ndBasic}>
            <ItemCell ref={self.material} side={80} x={-256} />
            <Text name="material" ref={self.lblNameForBasicInfo} role="name" align="left" x={-202} y={17} />
            <Text
              name="held"
              ref={self.lblCountForBasicInfo}
              role="number"
              fontSize={23}
              align="left"
              x={-202}
              y={-17}
            />
            <MainBtn name="btn_up" node={self.btn_up} text="升星" onTap={self.onStarUp} x={196} />
            <MainBtn name="btn_active" node={self.btn_active} text="激活" onTap={self.onActivate} x={196} />
          </node>
          <node name="ndInfoForExtend" node={self.ndInfoForExtend} active={false}>
            <Rich ref={self.RichTextDesc} align="left" width={360} x={-300} />
            <MainBtn
              name="btnUpForExtendInfo"
              node={self.btnUpForExtendInfo}
              label={{ ref: self.extendLabel }}
              onTap={self.onClickUpForExtendInfo}
              x={196}
            />
          </node>
          <FullMark node={self.sprFullForBasic} text="已满星" active={false} />
        </node>
      </BigPage>
    ),
    { ref },
  );
}

const EXTENSION_STAGE = 560;

type ExtensionProps = {
  self: Bindings<SknExtUp>;
  name?: string;
  src?: string;
  onStage?: Children;
  /** In place of the round levels, for a page that overrides `starAction`. */
  chart?: Children;
  /** Left of the costs. */
  onFoot?: Children;
};

export function ExtensionHeads({ self }: Pick<ExtensionProps, 'self'>) {
  return (
    <Card deep height={148}>
      <SingleList
        horizontal
        ref={self.m_scroll}
        render={self.renderHead}
        item={place(Head, { width: STRIP.cell, children: <Badge x={46} y={60} active={false} /> })}
        size={[STRIP.width, 132]}
        gap={STRIP.gap}
        padding={STRIP.padding}
        list={ARROWS}
      >
        <ListArrows />
      </SingleList>
    </Card>
  );
}

export function ExtensionFoot({ self, onFoot }: Pick<ExtensionProps, 'self' | 'onFoot'>) {
  return (
    <node name="foot" size={[652, 130]}>
      {onFoot}
      <Row name="costProp" node={self.costProp} gap={0} x={-130}>
        {CostCell}
      </Row>
      <Text name="limitTips" ref={self.limitTips} color={COLOR.red} width={360} x={-124} active={false} />
      <MainBtn name="goBtn" node={self.goBtn} onTap={self.onGo} x={196} />
      <MainBtn name="unLockBtn" node={self.unLockBtn} tone="jade" onTap={self.onUnlock} x={196} />
      <FullMark node={self.maxNode} text="已满级" active={false} />
    </node>
  );
}

export function ExtensionPage({
  self,
  name = 'SknExtUp',
  src = 'i/m/skin/extension',
  onStage,
  chart,
  onFoot,
}: ExtensionProps) {
  return (
    <BigPage name={name} grows="picture" gap={6}>
      <Picture src={src} ref={self.backdrop} height={EXTENSION_STAGE}>
        <Stand y={-150} scale={1.1}>
          <node name="aura" node={self.gradEfNd} />
          <node name="ani" node={self.ani} />
        </Stand>
        {chart}
        <node name="starLayout" node={self.starLayout} y={-50} active={!chart}>
          {tappable(
            <node name="level" size={[76, 76]}>
              <sprite name="sel" src={art('head-ring')} size={[90, 90]} />
              <sprite name="icon" src={art('medal-amber')} size={[66, 66]} />
              <Text role="count" fontSize={28} />
            </node>,
          )}
        </node>
        <Edge side="top" height={EXTENSION_STAGE}>
          <SkinName ref={self.namePlate} y={238} />
          <sprite name="grade" ref={self.sideGradeSpr} size={[96, 96]} x={-262} y={216} />
          <RoundBtn kind="help" name="HelpBtn" node={self.HelpBtn} onTap={self.onHelp} x={284} y={238} />
        </Edge>
        <Edge side="bottom" height={EXTENSION_STAGE}>
          <Plate solid size={[220, 48]} y={-238}>
            <Text name="step" ref={self.levelLabel} role="title" fontSize={30} size={[200, 40]} />
          </Plate>
          {tappable(
            <node name="singleSkill" node={self.singleSkill} size={[150, 120]} x={236} y={-202}>
              <SkillCell ref={self.skillCell} side={80} y={16} />
              <Plate solid size={[158, 30]} y={-44}>
                <Text ref={self.skillName} role="light" fontSize={18} size={[150, 26]} />
              </Plate>
            </node>,
            { onTap: self.onSkill },
          )}
        </Edge>
        <node y={-50}>
          <sprite name="marker" node={self.marker} src={art('arrow')} angle={-90} scale={0.6} active={false} />
        </node>
        {onStage}
      </Picture>
      <ExtensionHeads self={self} />
      <Card height={144}>
        <Attrs ref={self.attrLayout} width={620} anchor={[0.5, 1]} y={60} />
        <Rich name="skillDesc" ref={self.skillDesc} fontSize={20} width={620} y={-44} />
      </Card>
      <ExtensionFoot self={self} onFoot={onFoot} />
    </BigPage>
  );
}
