export enum BeastTab {
  beast,
  trial,
}

export const TRIAL_ACT = 100;
export const TRIAL_BOSS = 4004;
export const BEAST_RULES = { beast: 20056, trial: 20057 };
