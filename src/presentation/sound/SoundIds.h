#pragma once
#include "runtime/base/Enum.h"

// A sound is named by its group and its number there.
ENUM(SoundGroupType, BGM = 1, Effect, Cheer, Commentary, Max)

ENUM(BGMSoundType, Main_1 = 1, Main_2, Main_3, HighlightSimul, HighlightReplay, InGame_Start = 10, InGame_InningChange,
     InGame_Win, InGame_Lose, Max)

ENUM(UIEffectSound, Select = 101, UnSelect, TitleTouch, Ok, Cancel, PopupOpen, CommonSide, SceneTouch, SceneOpen,
     ExpActive, ExpNumber, ExpGauge, RewardShow, CardDraft, CardSEShow, CardSE, CardNormal, CardBg, CardEffect,
     CoachOpen, MatchingShow, MatchingCountDown, MatchingSearch, GrowMissionOpen, GrowMissionClose, QuickMatchTeamSlide,
     QuickMatchTeamSelect, LineupGraph, SkillGaugeUp, SkillGaugeDown, SkillNewSkillIcon, TrainingShow, LVUpSShow,
     SideTab, BottomTab, MyClubTeamSlide, MyClubTeamSelect, DashBoardMenuChange, Enhance, Enhance_Fail,
     HeadCoachRecruit_G, HeadCoachRecruit_S, InGameRankerInfo, SwingEarly, SwingLate, SwingOff, Evening, Max)

// In the match
ENUM(EffectSoundType, CallBall = 1, CallBall2, CallBall3, CallBaseOnBalls, CallFair, CallFoul, CallHitByPitch,
     CallHomeRun, CallOut, CallHomeOut, CallSafe, CallHomeSafe, CallStrike, CallStrike2, CallStrikeOut, CallTime,
     CatcherCatch, DefenseCatch, CatchMiss, Hit1, Hit2, Hit3, Bunt, FenceHit, HitMiss1, Score, CrowdCheerHit_Home,
     CrowdCheerHomerun_Home, CrowdIdle, CrowdIdleFullcount, CrowdJeer_Home, DefenseThrow, RunnerSliding,
     DefenderSliding, PitchBall, HitByPitch, HitBump, BallAppear, BurningCrowd, CrowdCheerHit_Away,
     CrowdCheerHomerun_Away, CrowdJeer_Away, BallOnDirt, Max, InGameStart = 1010, InGameInning, InGameWin, InGameLose,
     InGamePlayerChange)

ENUM(CheerSoundType, Hit_Home = 1, Homerun_Home, StrikeOut_Home, Hit_Away, Homerun_Away, StrikeOut_Away, Max)

// The commentator speaks through one voice whose clip changes.
ENUM(CommentarySoundType, Max)

ENUM(SoundDefine, PlayerCheerProb, TeamCheerProb, CheerFadeTime, Max)
