import { art, Bar, COLOR, Column, Line, Plate, Rich, RoundBtn, Text, tappable, VirtualList, view } from '#kit';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Head } from '#prefab/com/widgets';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { SYFB } from '#s/m/newAct/shenYu/dungeon/v/hud/SYFB';
import { SYFBBosses } from '#s/m/newAct/shenYu/dungeon/v/hud/SYFBBosses';
import { SYFBFighters } from '#s/m/newAct/shenYu/dungeon/v/hud/SYFBFighters';
import { SYFBNotes } from '#s/m/newAct/shenYu/dungeon/v/hud/SYFBNotes';
import { SYFBRank } from '#s/m/newAct/shenYu/dungeon/v/hud/SYFBRank';
import { SYFBRow } from '#s/m/newAct/shenYu/dungeon/v/hud/SYFBRow';

/** Above the chat. */
const MENU_Y = -478;
const gold = { color: COLOR.gold } as const;
const PLACES = [0, 1, 2, 3];

const row = view(SYFBRow, (self) => {
  const mode = (text: string, light: typeof self.manualLight, x: number, onTap: typeof self.manual) =>
    tappable(
      <sprite src={art('white')} color="#3c4a52" size={[58, 26]} x={x}>
        <sprite node={light} src={art('white')} color="#2f9a7a" size={[58, 26]} />
        <Text role="count" fontSize={17} text={text} />
      </sprite>,
      { onTap },
    );
  return (
    <node name="SYFBRow" size={[252, 72]}>
      <sprite src={art('white')} size={[252, 69]} opacity={16} />
      <Text name="rolename" ref={self.rolename} role="light" align="left" size={[120, 26]} x={-120} y={20} />
      <Rich name="fightvalue" ref={self.fightvalue} fontSize={17} x={28} y={20} />
      <Text
        name="guildname"
        ref={self.guildname}
        role="light"
        fontSize={16}
        align="left"
        size={[180, 22]}
        x={-120}
        y={-2}
      />
      <node name="boss" node={self.boss} x={14} y={-3} active={false}>
        {mode('手动', self.manualLight, -104, self.manual)}
        {mode('自动', self.autoLight, -40, self.auto)}
      </node>
      <Bar ref={self.progress} tone="red" size={[176, 18]} x={-33} y={-24} label={{ ref: self.value, fontSize: 16 }} />
      {tappable(
        <node name="btn" size={[66, 68]} x={92}>
          <sprite src="i/com/fn/arena" size={[54, 54]} />
          <node name="zhezhao" node={self.zhezhao} active={false}>
            <sprite src={art('white')} color="#20242c" opacity={170} size={[62, 62]} />
            <Text ref={self.time} role="count" fontSize={26} />
          </node>
        </node>,
        { onTap: self.attack },
      )}
    </node>
  );
});

const fighters = view(SYFBFighters, (self) => (
  <node name="players">
    <Plate node={self.panel} solid size={[268, 266]} x={134} y={-268} active={false}>
      <Text role="light" text="我的战力" align="left" x={-120} y={114} />
      <Text name="value" ref={self.ownPower} role="count" {...gold} align="left" x={-26} y={114} />
      <VirtualList
        ref={self.player_scrollview_list}
        render={self.renderRow}
        item={row}
        size={[256, 222]}
        y={-16}
        gap={3}
      />
    </Plate>
  </node>
));

const ranking = view(SYFBRank, (self) => (
  <node name="rank">
    <Plate name="expansion" node={self.expansion} solid size={[256, 292]} x={-228} y={64} active={false}>
      <Text ref={self.topTitle} role="title" fontSize={22} x={-16} y={120} />
      <FoldButton name="top" x={102} y={120} onTap={self.flip} />
      <Line width={236} y={98} />
      <Text ref={self.firstTitle} role="light" fontSize={17} y={82} />
      <Text ref={self.label_occupt_name} role="count" size={[236, 26]} y={58} />
      <Column node={self.rows} size={[236, 150]} y={-34} gap={4}>
        {PLACES.map((place) => (
          <node size={[236, 33]}>
            <sprite src={art('white')} size={[236, 33]} opacity={16} />
            <Text role="count" fontSize={18} text={String(place + 1)} x={-106} />
            <Text
              name="name"
              ref={self.names[place]}
              role="light"
              fontSize={18}
              align="left"
              size={[138, 26]}
              x={-90}
            />
            <Text name="hurt" ref={self.hurts[place]} role="count" {...gold} fontSize={17} align="right" x={114} />
          </node>
        ))}
      </Column>
      <node name="desc" node={self.desc} y={-30}>
        <Text name="title" ref={self.descTitle} role="light" y={20} />
        <Text name="time" ref={self.descTime} role="count" {...gold} fontSize={26} y={-18} />
      </node>
      {tappable(
        <node name="more" size={[120, 36]} x={-50} y={-126}>
          <Text role="count" text="查看详情" color="#9fe8ff" />
        </node>,
        { onTap: self.more },
      )}
      <RoundBtn name="help" kind="help" x={96} y={-122} onTap={self.help} />
    </Plate>
    <UnfoldButton
      name="shrink"
      node={self.shrink}
      active
      x={-330}
      y={122}
      title={{ ref: self.shrinkTitle, fontSize: 19, lineHeight: 21 }}
      onTap={self.flip}
    />
  </node>
));

const bosses = view(SYFBBosses, (self) => (
  <node name="topBossInfo" y={306}>
    <Bar ref={self.progressBar} tone="red" size={[420, 22]} />
    <node name="icons" node={self.icons}>
      <node name="boss" size={[64, 64]}>
        <sprite name="imgTag" size={[52, 52]} />
        <sprite name="imgType" src={art('check-mark')} size={[40, 40]} active={false} />
      </node>
    </node>
    {tappable(
      <Plate name="tipsNode" node={self.tipsNode} solid size={[436, 56]} y={-62} active={false}>
        <Rich name="nameRichText" ref={self.nameRichText} fontSize={18} y={12} />
        <Rich name="desRichText" ref={self.desRichText} fontSize={17} color="#fff4d6" y={-12} />
      </Plate>,
      { onTap: self.hideTip },
    )}
  </node>
));

const notes = view(SYFBNotes, (self) => (
  <node name="notices">
    <Plate name="notlice_ply" node={self.notlice_ply} solid size={[560, 96]} y={150} active={false}>
      <Head ref={self.plyHead} side={74} x={-226} />
      <Text ref={self.plyName} role="count" {...gold} fontSize={24} align="left" size={[400, 32]} x={-176} y={20} />
      <Text ref={self.plyWords} role="light" fontSize={22} align="left" x={-176} y={-18} />
    </Plate>
    <Plate name="notlice_boss" node={self.notlice_boss} solid size={[560, 80]} y={150} active={false}>
      <Text ref={self.bossName} role="count" {...gold} fontSize={26} size={[250, 34]} x={-130} />
      <Text role="title" fontSize={24} text="击杀了首领！" x={130} />
    </Plate>
    {/* Beside the troops that it has cost, and off the people on the map. */}
    <Edge side="bottomLeft">
      <Plate name="fight" node={self.fight} solid size={[340, 96]} x={-184} y={MENU_Y + 140} active={false}>
        {[0, 1].map((at) => (
          <node x={at ? 104 : -104}>
            <Text ref={self.names[at]} role="count" {...gold} fontSize={19} size={[124, 26]} y={28} />
            <Text ref={self.sides[at]} role="light" fontSize={16} size={[124, 22]} y={2} />
            <Text ref={self.losses[at]} role="count" fontSize={18} color="#ff9a8a" y={-26} />
          </node>
        ))}
        <Text ref={self.fightResult} role="title" fontSize={46} />
      </Plate>
    </Edge>
    <Plate name="rage" node={self.rage} solid size={[560, 50]} y={214} active={false}>
      <Text ref={self.rageText} role="count" color="#ffb09a" fontSize={21} />
    </Plate>
  </node>
));

export default view(SYFB, (self) => (
  <node name="SYFB">
    <Edge side="topLeft">{ranking}</Edge>
    <Edge side="top">
      <Plate name="info" solid size={[430, 74]} y={392}>
        <Text ref={self.fbName} role="title" fontSize={24} align="left" x={-200} y={16} />
        <Text ref={self.label_fb_time} role="count" {...gold} fontSize={22} align="right" x={200} y={16} />
        <Text ref={self.countTitle} role="light" fontSize={18} align="left" x={-200} y={-18} />
        <Text ref={self.label_role_count} role="count" {...gold} align="left" x={-44} y={-18} />
        <Text role="light" fontSize={18} text="我的积分" align="left" x={50} y={-18} />
        <Text ref={self.label_my_score} role="count" {...gold} align="left" x={130} y={-18} />
        <Text ref={self.gain} role="count" color="#46ff69" x={282} active={false} />
      </Plate>
      {bosses}
    </Edge>
    <Edge side="bottomRight">{fighters}</Edge>
    <Edge side="bottomLeft">
      <Plate name="troops" size={[150, 40]} x={-270} y={MENU_Y + 68}>
        <Text role="light" text="兵力" align="left" x={-64} />
        <Text ref={self.troops} role="count" {...gold} align="right" x={64} />
      </Plate>
      <node name="btnMenu">
        <Medallion
          name="BtnAchive"
          node={self.BtnAchive}
          icon="task"
          text="成就"
          x={-308}
          y={MENU_Y}
          onTap={self.showAchievements}
        />
        <Medallion
          name="BtnRank"
          node={self.BtnRank}
          icon="rank"
          text="排行"
          x={-214}
          y={MENU_Y}
          onTap={self.showRanks}
        />
      </node>
    </Edge>
    <Plate name="ready" node={self.ready_node} solid size={[260, 110]} x={52} y={120} active={false}>
      <Text role="light" text="距离战斗开始" y={28} />
      <Text name="timeLabel" ref={self.timeLabel} role="title" fontSize={40} {...gold} y={-16} />
    </Plate>
    <Plate name="revive" node={self.revive_node} solid size={[260, 110]} x={52} y={120} active={false}>
      <Text role="light" text="兵力补充中" y={28} />
      <Text name="time" ref={self.reviveTime} role="title" fontSize={40} {...gold} y={-16} />
    </Plate>
    {notes}
  </node>
));
