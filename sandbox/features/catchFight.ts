import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Outcome } from '#s/m/result/kinds';
import { grantPets } from '#sandbox/features/pet/pets';
import { feature, ownTeam, type Player, reportPrize, startFight } from '#sandbox/services';
import { ITEM } from '#table/items';
import { Cfg_Monster as WILD_PETS } from '#table/sharedRewards';
import { ProtoId } from '#types/proto';

/** How many times as strong as the role a pet is that gets away. */
const UNTAMABLE = 1000;

/** "catch@1" meets a pet that is caught, "catch@0" one that gets away. A second number chooses the pet. */
function startCatch(player: Player, tame = 1, which = 0): void {
  const { MonsterId, Name, AnimId } = WILD_PETS[which % WILD_PETS.length];
  const [role] = ownTeam(player);
  const strength = tame ? { hp: 1, atk: 0, def: 0 } : { hp: role.atk * UNTAMABLE, atk: role.hp * UNTAMABLE, def: 0 };
  startFight(player, {
    kind: BATTLE_TYPE.CATCH_PET,
    allies: [role],
    enemies: [{ ...strength, name: Name, look: AnimId, templateId: MonsterId }],
    onEnd({ won, report }) {
      if (won) grantPets(player, [AnimId], { quiet: true });
      player.send(ProtoId.S2CCatchPet_ID, { MonsterId, Win: Number(won) });
      const prize = { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx };
      reportPrize(player, prize, won ? [{ IId: ITEM.experience, N: 50 }] : []);
    },
  });
}

export default feature({ client: 's/m/result', commands: { catch: startCatch } });
