#pragma once
#include "runtime/base/Enum.h"

ENUM(BGMSoundType, Main_1 = 1, Main_2, Main_3, HighlightSimul, HighlightReplay, InGame_Start = 10, InGame_InningChange,
     InGame_Win, InGame_Lose, Max)

ENUM(UIEffectSound, Select = 101, UnSelect, TitleTouch, Ok, Cancel, PopupOpen, CommonSide, SceneTouch, SceneOpen,
     ExpActive, ExpNumber, ExpGauge, RewardShow, CardDraft, CardSEShow, CardSE, CardNormal, CardBg, CardEffect,
     CoachOpen, MatchingShow, MatchingCountDown, MatchingSearch, GrowMissionOpen, GrowMissionClose,
     QuickMatchTeamSlide, QuickMatchTeamSelect, LineupGraph, SkillGaugeUp, SkillGaugeDown, SkillNewSkillIcon,
     TrainingShow, LVUpSShow, SideTab, BottomTab, MyClubTeamSlide, MyClubTeamSelect, DashBoardMenuChange, Enhance,
     Enhance_Fail, HeadCoachRecruit_G, HeadCoachRecruit_S, InGameRankerInfo, Max)
