import { art, BigPage, Btn, Card, COLOR, Picture, Plate, RoundBtn, Row, Text, tappable, view } from '#kit';
import { Edge } from '#prefab/com/skinParts';
import { Countdown, Help } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { LADDER_RULES } from '#s/m/newAct/crosTTi/ids';
import { TTiHero } from '#s/m/newAct/crosTTi/v/TTiHero';
import { TTiRival } from '#s/m/newAct/crosTTi/v/TTiRival';
import { TTiUI } from '#s/m/newAct/crosTTi/v/TTiUI';
import { hero, rival } from './parts';

const FOLDER = 'i/m/newAct/crosTTi/';
const HEIGHT = 1000;
const RIVALS = [0, 1, 2, 3];
const HEROES = [
  { x: 0, y: -90 },
  { x: -212, y: -200 },
  { x: 212, y: -200 },
];

export default view(TTiUI, (self) => (
  <BigPage name="TTiUI" grows="picture" most={280}>
    <Picture src={`${FOLDER}bg_tiantisai`} ref={self.sp_Bg} size={[652, HEIGHT]}>
      <node name="n_ActNoStart" node={self.n_ActNoStart} active={false}>
        <sprite ref={self.sp_Title} y={250} />
        <Plate solid node={self.n_ActTime} size={[560, 60]} y={150}>
          <Text ref={self.lbl_ActTime} role="count" fontSize={26} size={[530, 40]} />
        </Plate>
        <sprite src={art('rays')} color={COLOR.gold} size={[520, 520]} y={-90} />
        <sprite src={art('dais')} y={-230} />
        <sprite src={`${FOLDER}box`} scale={1.5} y={-110} />
      </node>

      <node name="n_ActEnd" node={self.n_ActEnd} active={false}>
        <sprite src={`${FOLDER}top3`} y={420} />
        {[1, 2, 0].map((at) => part(hero(at + 1), TTiHero, self.n_EndUsers[at], HEROES[at]))}
      </node>

      <node name="n_ActStart" node={self.n_ActStart} pin="parent" active={false}>
        <Plate solid size={[330, 46]} y={446}>
          <Row gap={4}>
            <Text role="light" text="赛季剩余" />
            <Countdown name="lbl_Timer" ref={self.lbl_Timer} role="count" timeFm="d天H:i:s" />
          </Row>
        </Plate>
        {tappable(
          <node name="btn_PrizeBox" size={[220, 180]} y={296}>
            <sprite name="n_PrizeSP" node={self.n_PrizeSP} src={`${FOLDER}box`} />
            <node name="n_PrizeAni" node={self.n_PrizeAni} />
            <sprite name="n_PrizeRed" node={self.n_PrizeRed} src={art('badge')} x={70} y={62} active={false} />
          </node>,
          { onTap: self.openBox },
        )}
        <Plate solid size={[360, 78]} y={174}>
          <sprite src="i/m/bag/itIcon/121900_h" size={[34, 34]} x={-146} y={16} />
          <Text ref={self.lbl_GetCoin} role="count" fontSize={26} color={COLOR.gold} align="left" x={-122} y={16} />
          <Text ref={self.lbl_Coin} role="light" fontSize={20} align="right" x={120} y={16} />
          <Text role="light" fontSize={18} text="下次产出" align="left" x={-160} y={-18} />
          <Countdown name="lbl_PrizeTimer" ref={self.lbl_PrizeTimer} role="count" fontSize={18} timeFm="i:s" y={-18} />
          <Help name="btn_PrizeHelp" msgId={LADDER_RULES.box} scale={0.7} x={150} y={-4} />
        </Plate>
        <Edge side="bottom" height={HEIGHT}>
          <Plate solid size={[640, 50]} y={96}>
            <Text role="light" text="我的排名" align="left" x={-290} />
            <Text ref={self.lbl_MineRank} role="count" fontSize={28} color={COLOR.gold} align="left" x={-190} />
            <Text role="light" text="我的战力" align="left" x={60} />
            <Text ref={self.lbl_TemFV} role="count" fontSize={24} align="left" x={160} />
          </Plate>
          {RIVALS.map((at) =>
            part(rival, TTiRival, self.n_Users[at], {
              name: `rival${at}`,
              x: at % 2 ? 161 : -161,
              y: at < 2 ? -14 : -174,
            }),
          )}
          <Card size={[640, 212]} y={-376}>
            <Row gap={12} y={54} height={54}>
              <Text text="今日剩余挑战" fontSize={22} />
              <Text ref={self.lab_STimes} role="number" fontSize={26} />
              <RoundBtn name="btn_BuyTimes" kind="plus" onTap={self.buy} />
              <Help name="btn_TiemsHelp" msgId={LADDER_RULES.tries} scale={0.8} />
            </Row>
            <Btn name="btn_Change" tone="jade" form="l" width={230} text="换一批" onTap={self.change} x={-140} y={-36}>
              <sprite
                name="n_Mask"
                ref={self.n_Mask}
                src={art('white')}
                color={COLOR.veil}
                opacity={150}
                type="filled"
                size={[222, 66]}
              />
              <Text ref={self.lab_CDTime} role="count" fontSize={26} x={86} />
            </Btn>
            <Btn
              name="btn_OneKey"
              node={self.n_Sweep}
              form="l"
              width={230}
              text="一键挑战"
              onTap={self.sweep}
              x={140}
              y={-36}
            />
          </Card>
        </Edge>
      </node>

      <node name="n_LeftBtn" node={self.n_LeftBtn} active={false}>
        <IconBtn
          name="btn_BuZhen"
          node={self.n_BZRed}
          src={`${FOLDER}icon_lineUp`}
          text="布阵"
          onTap={self.openLineUp}
          x={-262}
          y={360}
        />
        <IconBtn
          name="btn_Battle"
          src={`${FOLDER}icon_records`}
          text="战报"
          onTap={self.openRecords}
          x={-262}
          y={240}
        />
      </node>
      <node name="n_RightBtn" node={self.n_RightBtn}>
        <IconBtn name="btn_Rank" src={`${FOLDER}icon_ranking`} text="排行榜" onTap={self.openRanking} x={262} y={360} />
        <IconBtn name="btn_DHSC" src={`${FOLDER}icon_shop`} text="兑换商店" onTap={self.openShop} x={262} y={240} />
        <Help name="btn_Help" msgId={LADDER_RULES.page} x={288} y={446} />
      </node>
    </Picture>
  </BigPage>
));
