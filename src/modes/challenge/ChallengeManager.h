#pragma once
#include "foundation/Singleton.h"
#include "modes/challenge/RankBreaker.h"

class ChallengeManager : public Singleton<ChallengeManager> {
public:
    void Initialize() { rankBreaker = {}; }
    void Destroy() { rankBreaker = {}; }

    Challenge::RankBreaker rankBreaker;
};
