/*
 * Clears a match's data before it is described and after it is over, and takes in the loader that
 * says how it stands.
 */
#include "facts/match/DataManager.h"

namespace Match {
PlayModuleType DataManager::GetDefaultModuleType() const {
    using enum GameMode;
    switch (gameMode) {
        case QuickMatch:
        case MyClub:
        case League:
        case Challenge:
        case Editor: return PlayModuleType::SinglePlay;
        case Championship: return PlayModuleType::NetPlay;
        default: return PlayModuleType::Max;
    }
}

void DataManager::Initialize() {
    setInfo.Reset();
    reportEnd = {};
    gameResult.Clear();
    // Keeps isMyClubSkipHighlight. The reward, the loader, the seed and the play types aren't
    // touched by Initialize at all.
    gameContents.Reset();
    hrDerby = {};
    teamMgr.Cleanup();
    awayTeamRecentRecords.clear();
    homeTeamRecentRecords.clear();
}

void DataManager::Destroy() {
    gameReward.Clear();
    gameResult.Clear();
    teamMgr.Cleanup();
}

bool DataManager::ApplyGameLoader(Shared<GameLoader> loader) {
    if (!loader) return false;
    // Both play types are read before the move, which leaves loader empty.
    playTypeBegin = loader->playTypeBegin;
    playType = loader->playType;
    gameLoader = std::move(loader);
    return true;
}
}  // namespace Match
