export type CardType = 'vyn' | 'ponta' | 'rakuten';

/** A member as the mileage service knows them. A card's fields are empty until it is linked. */
export interface MilesUser {
  MilesUUID?: string;
  MilesMemberId?: string;
  VYN_Card?: string;
  VYN_PIN?: string;
  PontaId?: string;
  /** "-1" while the link is being made. */
  RakutenId?: string;
}

export interface StageAndMiles {
  stage?: { name?: string; code?: string };
  /** `lower` is the number of miles at which the stage begins. Missing at the top stage. */
  next_stage?: { name?: string; lower?: number };
  current_mile?: number;
}

export interface RankingEntry {
  rank?: number | string;
  mile?: number;
  value?: unknown;
}

export interface MonthlyRanking {
  user?: { starts_at?: string; ends_at?: string; total_mile?: number };
  ranking?: RankingEntry[];
}

export interface PastMonthlyRanking {
  ranking?: { target_date?: string; rank?: number | string }[];
}

export interface MileEntry {
  issue_date?: string;
  rule_name?: string;
  mile?: number;
}

export interface CardBalance {
  success?: boolean;
  BalanceAfter?: number | null;
  ErrorCode?: string;
  ErrorSubCode?: string;
}

export interface PointBalance {
  AvailablePoints?: number | string;
  MemberId?: string;
  ResultCode?: string;
}

export interface LinkOutcome {
  success?: boolean;
  message?: string;
}
