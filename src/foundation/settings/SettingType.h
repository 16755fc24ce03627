#pragma once
#include "runtime/base/Enum.h"

// Everything a player or the game itself keeps on this machine. The name of a member is its key in the store.
ENUM(SettingType, SkinID, SkinTime, PlayOptionAutoTracking, PlayOptionCatcherLead, PlayOptionAutoDefense,
     PlayOptionAutoRunning, PlayOptionAutoDefShift, PlayBatterContact, RealTimeShadowDrawing, PlaneShadowDrawing,
     NameCard, Vibrate, Volume_BGM, Volume_EFFECT, Volume_COMMENTARY, Volume_CHEERSONG, Volume_MASTER, Play_BGM,
     Play_EFFECT, Play_COMMENTARY, Play_CHEERSONG, Play_MASTER, TouchSens, FirstStart, EmoticonOnOff, Language, PushAll,
     PushGame, PushNotify, PushNight, FrameRate, NameLanguage, StadiumDisplay, StadiumDayNight, StadiumClock, SkyBox,
     Lensflare, RunnerEffect, HitEffect, HomerunEffect, OriginalWidth, OriginalHeight, LeagueStart, PowerSavingTime,
     UsePowerSaving, CheckNewCardDate, ShadowType, MipMap, Camera_Bloom, Camera_ColorGrading, Camera_DOF,
     QualitySetting, GameResolution, MyClub_ConditionBox, UserInfoBoxNoti, ChampUnearnedWin, ChampRoundUpdate,
     ChampPreliminary, OfficialUpdate, OfficialUnearnedWin, FPS_DISPLAY, PB_ControlType, MissionGuideOpen,
     TodayModeMatchSimulationResult, IgnoreAutoOpenDashBoard, IgnoreAutoOpenDashBoardDate, ActionCommentary,
     HighlightCommentary, Ingame_Speed_3X, FirstTutorialComplete, AutoPitchRelease, FixResolutionRatio,
     SeasonRegulationBats, SeasonRegulationOuts, VersusReplaySkip, SeasonReplaySkip, SeasonActionType,
     SimulationSpeedType, GuideMissionSeason, SettingType_Max)
