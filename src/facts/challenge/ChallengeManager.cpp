/*
 * Registers the challenge manager with the app and gives it fresh weeks and challenge match data,
 * which Destroy lets go.
 */
#include "facts/challenge/ChallengeManager.h"

#include "foundation/app/AppData.h"

static const bool challengeAdded = AppData::Add<ChallengeManager>("ChallengeManager");

void ChallengeManager::Initialize() {
    weeks = {};
    matchDataMgr = MakeShared<Match::DataManager>(Match::GameMode::Challenge);
    matchDataMgr->Initialize();
}

void ChallengeManager::Destroy() {
    weeks = {};
    matchDataMgr = {};
}
