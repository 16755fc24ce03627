#pragma once
#include "foundation/Singleton.h"
#include "match/data/DataManager.h"
#include "modes/challenge/RankBreaker.h"

// What the challenges know and play, from the start of the app to its end.
class ChallengeManager : public Singleton<ChallengeManager> {
public:
    void Initialize();
    void Destroy();

    Challenge::RankBreaker rankBreaker;
    Shared<Match::DataManager> matchDataMgr;
};
