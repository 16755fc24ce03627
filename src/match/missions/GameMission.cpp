#include "match/missions/GameMission.h"

#include "facts/missions/play/PlayMissionRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/missions/PlayMissionPresenter.h"
#include "match/records/PlayerRecorder.h"

namespace Match {
namespace {
Mission::Play::BoxScore BoxScoreOf(const GameManager& gameMgr, bool isOver) {
    const Team& own = gameMgr.myTeam();
    Mission::Play::BoxScore box{
        .ownScore = gameMgr.gameInfo->awayScore(), .otherScore = gameMgr.gameInfo->homeScore(), .isOver = isOver};
    if (own.fieldType() == FieldType::Home) std::swap(box.ownScore, box.otherScore);
    for (auto& player : own.players) {
        if (!player->recorder) continue;
        box.batters.push_back(player->recorder->BattingAsSeen());
        if (player->pitcherRec()->isGamePlay()) box.pitchers.push_back(*player->pitcherRec());
    }
    return box;
}
}  // namespace

void GameMission::Init(GameSubMode subMode) {
    missions.clear();
    for (auto& item : PlayMissionPresenter::GetMissionItems(PlayMissionPresenter::ConvertContentsType(subMode)))
        missions.emplace_back(item);
}

void GameMission::Update(const GameManager& gameMgr, bool isMatchEnd) {
    if (!isUseMission()) return;
    const auto box = BoxScoreOf(gameMgr, isMatchEnd);
    for (auto& mission : missions) mission.Checking(gameMgr, box);
}

bool GameMission::isShown() const { return isUseMission() && !PlayMissionPresenter::lockPlayMission(); }
}  // namespace Match
