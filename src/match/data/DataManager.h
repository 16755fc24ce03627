#pragma once
#include "match/data/GameLoader.h"
#include "match/data/GameMode.h"
#include "match/data/SetInfo.h"
#include "match/data/TeamInfo.h"

namespace Match {
ENUM(PlayModuleType, None, SinglePlay, SingleView, SingleHighlight, SingleSimulation, NetPlay, NetView, NetHighlight,
     SingleTutorial, SingleHighlightReplay, Max)

// Everything that describes a match before it begins.
class DataManager {
public:
    void ApplyGameMode(GameMode mode, GameSubMode subMode) { gameMode = mode, gameSubMode = subMode; }
    void ApplyGameLoader(const GameLoader& loader) {
        gameLoader = loader;
        playTypeBegin = loader.playTypeBegin;
        playType = loader.playType;
    }

    GameMode gameMode{};
    GameSubMode gameSubMode{};
    PlayModuleType moduleType = PlayModuleType::Max;  // none is chosen
    PlayType playTypeBegin = PlayType::Play, playType = PlayType::Play;
    GameLoader gameLoader;
    SetInfo setInfo;
    TeamManager teamMgr;
};
}  // namespace Match
