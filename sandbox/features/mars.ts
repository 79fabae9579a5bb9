import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { lineWorth } from '#sandbox/features/growth/lineWorth';
import { giveSkins, ownedSkin, ownedSkins } from '#sandbox/features/growth/ownedSkins';
import { skinSkills } from '#sandbox/features/growth/skinSkills';
import { starChangesOf } from '#sandbox/features/growth/starChange';
import { besideRole } from '#sandbox/fight/besideRole';
import { attrs, feature, grant, isOpen, type Player, rowsOf, setAttrs, tables, userData } from '#sandbox/services';
import { FIRST_MOUNT, MARS_ITEM, MARS_LINE_ITEMS, MARS_SKINS, PLAIN_GOD, WAR_GODS } from '#table/mars';
import { Msg } from '#types/proto';

const TOP_STAR = 25;

const nodesOf = (skinId: number) => rowsOf(tables.Cfg_GoldChange_Warrior[skinId]).flat();
const shownChange = (player: Player) => starChangesOf(player).find(({ Id }) => Id === attrs(player).Show_WarriorId);

/** Gives every war god the top star and so many nodes, listed as "9,2,2". */
function lightNodes(player: Player, counts: string): void {
  const others = (userData(player).SkinsExt ?? []).filter(({ FuncId }) => FuncId !== FuncType.Warrior);
  const records = WAR_GODS.map(({ Id }, at) => {
    const { GCGrade: Grade = 1, GCLevel: Level = 0 } = nodesOf(Id)[Number(counts.split(',')[at]) - 1] ?? {};
    if (!ownedSkin(player, Id)) ownedSkins(player).push({ Id, L: 0, W: 0 });
    Object.assign(ownedSkin(player, Id) ?? {}, { L: TOP_STAR });
    return new Msg.SkinsExtData({ Id, FuncId: FuncType.Warrior, Status: 1, Grade, Level });
  });
  userData(player).SkinsExt = [...others, ...records];
}

/** The war god who is shown and fights. His lines are played by `grade.ts`, his star change by `skin.ts`. */
export default feature({
  client: 's/m/mars',
  onOpened(player, functionId) {
    if (functionId !== FuncType.WarriorPet) return;
    giveSkins(player, [FIRST_MOUNT]);
    setAttrs(player, { Show_WarriorPet: FIRST_MOUNT });
  },
  afterChange(player) {
    if (!isOpen(player, FuncType.Warrior)) return;
    const now = attrs(player);
    const { Grade = 0, Level = 0 } = shownChange(player) ?? {};
    const shown = {
      Show_WarriorId: now.Show_WarriorId || PLAIN_GOD,
      Show_WarriorCurGC: Grade,
      Show_WarriorCurGC_Level: Level,
    };
    if (Object.entries(shown).some(([name, value]) => (now[name as keyof typeof shown] ?? 0) !== value))
      setAttrs(player, shown);
  },
  onVeteran: (player) =>
    grant(player, [
      MARS_LINE_ITEMS.map(({ Id, IsPlie, AttrId }: Partial<(typeof MARS_LINE_ITEMS)[number]> & { AttrId?: number }) =>
        IsPlie ? `${Id}:${AttrId ? 200 : 9999}` : `${Id}:1`,
      ),
      MARS_SKINS.map(({ item }) => `${item.Id}:5`),
      `${MARS_ITEM.starSand}:2000|${MARS_ITEM.warSoul}:12`,
    ]),
  visits: [
    { title: 'War gods: the last node of a tier is next', query: { veteran: 1, starNodes: '4,2,0' } },
    { title: 'War gods: a new tier waits for a second war god', query: { veteran: 1, starNodes: '5,2,0' } },
    { title: 'War gods: a star change at its top', query: { veteran: 1, starNodes: '15,9,3' } },
    { title: 'War gods: being quenched', query: { veteran: 1, topGrade: FuncType.Warrior, forging: 1 } },
  ],
  onVisit: (player, { starNodes }) => starNodes && lightNodes(player, starNodes),
  partners: { [FuncType.Warrior]: (player) => attrs(player).Show_WarriorId },
  companions(player, role) {
    const { Show_WarriorId, Show_FaZheng_Warrior, Show_WarriorCurGC } = attrs(player);
    const skin = tables.Cfg_Skin_Data[Show_WarriorId];
    if (!skin) return [];
    const shown = { Show_FaZheng_Warrior, Show_WarriorCurGC };
    const look = { kind: UNIT_TYPE.Warrior, look: Number(skin.AnimId), attrs: shown };
    const strength = besideRole(player, lineWorth(player, FuncType.Warrior), role);
    return [{ name: skin.Name, ...look, ...strength, skills: skinSkills(player, Show_WarriorId) }];
  },
});
