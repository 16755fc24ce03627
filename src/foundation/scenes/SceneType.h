#pragma once
#include "runtime/base/Enum.h"

// The scenes of the game. Each is the template scenes/NAME.
ENUM(SceneType, BreakScene = -1, None = 0, LogoScene = 1, LoginScene = 2, MainMenuScene = 5, MyClubScene = 6,
     QuickMatchSceneX = 7, LeagueScene = 8, ChampionshipScene = 9, ChallengeScene = 10, TodayModeScene = 11,
     GamePlayScene = 12)
