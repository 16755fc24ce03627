#include "match/missions/InGameMission.h"

#include "engine/offense/AIFunc.h"
#include "facts/match/DataManager.h"
#include "facts/missions/play/PlayMissionRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/MissionTerms.h"
#include "match/missions/PlayMissionPresenter.h"

namespace Match {
InGameMission::InGameMission(const PlayMissionItem& item)
    : data(&*item.data), count(item.currentCount), maxCount(item.maxCount), tracker(item.targetCardUID, data->goal()) {
    state = ResultState(false);
}

InGameMission::eState InGameMission::ResultState(bool isMatchEnd) const {
    using enum Mission::Play::MissionDefineType;
    using enum eState;
    if (IsLimit(data->goal())) return count > maxCount ? eBreak : isMatchEnd ? eClear : eDoing;
    switch (data->goal()) {
        case GAMEPLAY_RECORD_ACTION_RESULT:
        case GAMEPLAY_RECORD_GAMEFINISH_NOPOINT:
        case GAMEPLAY_DEFENSE_QUALITYSTART:
        case GAMEPLAY_TEAM_PITCH_COMPLETE:
        case GAMEPLAY_TEAM_PITCH_SHUTOUT:
        case GAMEPLAY_DEFENSE_WIN:
        case GAMEPLAY_DEFENSE_HOLD:
        case GAMEPLAY_DEFENSE_SAVE: return isMatchEnd && count >= maxCount ? eClear : eDoing;
        default: return count >= maxCount ? eClear : eDoing;
    }
}

void InGameMission::Checking(const GameManager& gameMgr, const Mission::Play::BoxScore& box) {
    if (gameMgr.gameSubMode() == GameSubMode::MyClub_Ladder && gameMgr.isSimulationGame()) {
        state = eState::eBreak;
        return;
    }
    if (data->missionType != Mission::Play::MissionType::Player)
        CheckClub(gameMgr, box);
    else if (!box.isOver)
        CheckPlayer(gameMgr);
    else
        SetCount(count);  // a late answer may have set him back, and the service pays by the last word
    state = ResultState(box.isOver);
}

// Only what he does in the user's hands. What a match that is taken up brings along was counted when it happened.
void InGameMission::CheckPlayer(const GameManager& gameMgr) {
    const int gap = tracker.GetGap(gameMgr.myTeam());
    const bool isBroughtAlong = !hasLooked && Instance::dataMgr->gameLoader;
    hasLooked = true;
    if (!isBroughtAlong && gameMgr.myTeam().isControl()) SetCount(count + gap);
}

void InGameMission::CheckClub(const GameManager& gameMgr, const Mission::Play::BoxScore& box) {
    if (auto total = CountOf(*data, box)) return SetCount(*total);
    if (auto total = MissionTerms::Total(data->goal(), gameMgr)) return SetCount(*total);
    const bool isPlayOver = gameMgr.GetGameState() == GameStateType::TurnEnd && !box.isOver;
    SetCount(isPlayOver ? count + MissionTerms::InThisPlay(data->goal(), gameMgr) + EscapesCrisis(gameMgr) : count);
}

// Once the bases were loaded, every half inning without a run counts.
bool InGameMission::EscapesCrisis(const GameManager& gameMgr) {
    using enum Mission::Play::MissionDefineType;
    const GameInfo& game = *gameMgr.gameInfo;
    if (!gameMgr.defenseTeam().isMyTeam()) return false;
    const auto goal = data->goal();
    wasInCrisis = wasInCrisis || (Engine::AIFunc::GetBaseRunnerState() == Engine::BaseRunnerState::BaseFull &&
                                  (goal == GAMEPLAY_DEFENSE_CRISIS_FULLBASE ||
                                   (goal == GAMEPLAY_DEFENSE_CRISIS_FULLBASE_NOOUT && game.outCount() == 0) ||
                                   (goal == GAMEPLAY_DEFENSE_CRISIS_FULLBASE_2OUT && game.outCount() == 2)));
    return wasInCrisis && game.outCount() == 3 && game.inningScore() == 0;
}

void InGameMission::SetCount(int value) {
    count = value;
    PlayMissionPresenter::SetCount(data->tID, count);
}
}  // namespace Match
