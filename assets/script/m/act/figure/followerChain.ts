/*
 * Keeps the line of companions behind a figure equal to a list of part ids. The figures form a
 * doubly linked chain: follower points to the next one, followerFarther to the one ahead.
 * setFollowers compares the chain with the list first, then walks down it, reusing or creating one
 * figure per entry, dressing it, and releasing whatever is left at the end.
 */
import { isValid } from '#engine';
import { ACTION_RES_TYPE } from '#m/cfg/AiaCfg';
import type { FollowerParts } from '#m/cfg/CfgPse';
import { MapCfg } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import type { ResId } from '../AiaBse';
import { AiaPly } from '../AiaPly';

/** The parts by which two followers are told apart. */
const FOLLOWER_PARTS = [
  'horse',
  'circle',
  'soul',
  'fairy',
  'trump',
  'wingMan',
  'awaken',
  'marssoul',
  'childFlash',
  'dragon',
] as const;

/** Whether a figure already leads these followers, and no others. */
export function comparFollow(leader: AiaPly, list: readonly FollowerParts[]): boolean {
  const chain = leader.followers;
  // The length check comes first, so list[index] exists for each follower; order matters too, as
  // the same companions in another order do not match.
  return chain.length === list.length && chain.every((follower, index) => looksLike(follower, list[index]));
}

/** Makes the companions that run behind a figure be these. */
export function setFollowers(leader: AiaPly, list: readonly FollowerParts[], record: RoleAttrs | null = null): void {
  if (comparFollow(leader, list)) return;
  let last = leader;
  for (const parts of list) {
    // Each new figure is hung on the previous one: for a list of two, the leader leads the first
    // and the first leads the second.
    last = addFollower(last, parts.roleResID, record);
    dressFollower(last, parts);
    last.opacity = leader.opacity;
  }
  // Here last is the figure of the final entry, or the leader itself when the list is empty, so a
  // chain of three cut to a list of one gives up two.
  for (const surplus of last.followers) {
    surplus.isUsed = false;
    surplus.follower = surplus.followerFarther = null;
    surplus.release(true);
  }
  last.follower = null;
}

/** Makes the next figure of the chain, or turns the one that is there into another. */
function addFollower(leader: AiaPly, resourceID: ResId, record: RoleAttrs | null): AiaPly {
  let { follower } = leader;
  // A valid figure is refitted in place and keeps its own follower, which the next round of the
  // loop then reuses.
  if (isValid(follower)) {
    follower.refreshAnima(resourceID, ACTION_RES_TYPE.PET);
  } else {
    follower = new AiaPly(resourceID, ACTION_RES_TYPE.PET, leader.role.resourceDirect);
    follower.setRoleModel(RoleM.I.GetUser({ UserId: leader.roleModel.userID }));
  }
  if (record) {
    follower.roleModel.userID = record.UserId;
    follower.roleModel.d = record;
  }
  leader.follower = follower;
  follower.followerFarther = leader;
  // A follower already under the leader's parent keeps its position; otherwise it starts where the
  // leader stands. The spread gives it a serial object of its own.
  if (follower.parent !== leader.parent) {
    follower.parent = leader.parent;
    follower.roleCellSerial = { ...leader.roleCellSerial };
    follower.position = leader.position;
  }
  if (MapCfg.I.currentMap?.HideFollower === 1) follower.active = false;
  follower.pose.followSwitches();
  return follower;
}

/**
 * Ids are compared as numbers and a part that is absent counts as 0, so an empty slot matches a
 * missing or zero id. Only the first title is compared.
 */
function looksLike({ outfit, plates }: AiaPly, parts: FollowerParts): boolean {
  const { role } = outfit;
  const shownId = (name: (typeof FOLLOWER_PARTS)[number]) => Number(outfit[name]?.resourceID ?? 0);
  return (
    Number(role.resourceID) === parts.roleResID &&
    FOLLOWER_PARTS.every((name) => shownId(name) === (parts[`${name}ResID`] || 0)) &&
    role._heroSknBondId === parts.heroSknBondId &&
    role._heroSknGrade === parts.heroSknGrade &&
    role._zhujiaId === parts.yanJiaZhuZhao &&
    plates.titleArray[0] === parts.titleResID[0]
  );
}

function dressFollower({ outfit, companions, plates }: AiaPly, parts: FollowerParts): void {
  // The setters keep these when the id is 0, and the figure may have been another companion a moment ago.
  for (const name of ['soul', 'fairy', 'trump', 'wingMan'] as const) if (!parts[`${name}ResID`]) outfit.takeOff(name);
  companions.setDog(parts.petFollowResID);
  outfit.setZhujia(parts.yanJiaZhuZhao);
  outfit.setHeroSknExt(parts.heroSknBondId, parts.heroSknGrade);
  outfit.initAnimaData(parts);
  plates.title = parts.titleResID;
  outfit.trumpResID = parts.trumpResID;
  outfit.soulResID = parts.soulResID;
  outfit.fairyResID = parts.fairyResID;
  outfit.wingManResID = parts.wingManResID;
  outfit.awakenID = parts.awakenResID;
  outfit.marssoulID = parts.marssoulResID;
  outfit.childFlashID = parts.childFlashResID;
  outfit.dragonID = parts.dragonResID;
}
