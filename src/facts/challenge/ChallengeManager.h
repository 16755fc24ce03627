#pragma once
#include "facts/challenge/Weeks.h"
#include "facts/match/DataManager.h"
#include "foundation/Singleton.h"
#include "runtime/object/Signal.h"

// What the challenges know and play, from the start of the app to its end.
class ChallengeManager : public Singleton<ChallengeManager> {
public:
    static inline Signal changed;

    void Initialize();
    void Destroy();

    Challenge::Weeks weeks;
    Shared<Match::DataManager> matchDataMgr;
};
