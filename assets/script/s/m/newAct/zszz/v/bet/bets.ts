/** What bets bring. */
import { WHOLE } from '#m/uts/numbers';
import type { ZSBet } from '#types/proto';
import { ZsSetting } from '../../ids';
import { settingOf } from '../../rules';

/** What a stake brings on top when its side wins. */
export const gainFor = (stake: number): number =>
  Math.floor((stake * (settingOf(ZsSetting.betRatio) || WHOLE)) / WHOLE);

export const isSettled = ({ Win }: ZSBet): boolean => Win >= 0;

export const isWon = ({ Win, BetUserId, UserIdA, UserIdB }: ZSBet): boolean => BetUserId === (Win ? UserIdB : UserIdA);

/** What a settled bet has brought, or cost. */
export const outcomeOf = (bet: ZSBet): number => (isWon(bet) ? gainFor(bet.BetValue) : -bet.BetValue);

export const withSign = (amount: number): string => (amount > 0 ? `+${amount}` : String(amount));
