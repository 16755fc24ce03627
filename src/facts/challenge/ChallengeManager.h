#pragma once
#include "facts/challenge/RankBreaker.h"
#include "facts/match/DataManager.h"
#include "foundation/Singleton.h"

// What the challenges know and play, from the start of the app to its end.
class ChallengeManager : public Singleton<ChallengeManager> {
public:
    void Initialize();
    void Destroy();

    Challenge::RankBreaker rankBreaker;
    Shared<Match::DataManager> matchDataMgr;
};
