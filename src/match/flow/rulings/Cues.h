#pragma once
#include "engine/core/EventManager.h"
#include "engine/core/Instance.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/presentation/sound/GameSound.h"

// Whom a ruling tells.
namespace Match::ActState {
inline GameManager& Game() { return *Instance::gameMgr; }
inline GameInfo& Info() { return Instance::gameInfo(); }

inline void Tell(OFFENSE_EVENT_TYPE event, int param = Engine::EventManager::noParam) {
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(event, param);
}
inline void Tell(DEFENSE_EVENT_TYPE event, int param = Engine::EventManager::noParam) {
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(event, param);
}
inline void Tell(JUDGE_EVENT_TYPE event, MBaseType base = MBaseType::None, bool isOut = false) {
    Engine::Instance::EVENT_MANAGER().OnEvent_Judgement(event, base, isOut);
}

inline void Sound(EffectSoundType sound) { Instance::PlaySound(sound); }
inline void Comment(CommentarySituation situation) { Game().gameSound->PlayCommentary(situation); }
inline void Cut(IngameDirectionType cut, E_PLAYER_POSITION about = TOTAL) {
    Game().gameDirection->PlayDirection(cut, about);
}
inline void RefreshScoreBoard() { Instance::gameInterface().OnRefreshScoreBoard(); }

inline void ReportTurn(const Player* player = nullptr) {
    Instance::gameInterface().OnTurnResult({Info().turnResult(), player});
}
inline void RuleTurn(TurnResult result, const Player* player = nullptr) {
    Info().SetTurnResult(result);
    ReportTurn(player);
}
}  // namespace Match::ActState
