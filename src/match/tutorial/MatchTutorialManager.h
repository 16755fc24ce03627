#pragma once
#include <vector>

#include "match/tutorial/GuideTables.h"

// A lesson: a group of steps.
class MatchTutorial {
public:
    explicit MatchTutorial(RowList<MatchTutorialData> steps);

    int group() const { return lst.empty() ? -1 : lst[0].group; }
    int maxOrder() const { return int(lst.size()); }
    const MatchTutorialData* current() const;

    RowList<MatchTutorialData> lst;
    int currentOrder = 0;  // from 1; 0 before it has begun
    bool isClear = false;
};

// How far the player is in the tutorial. No lesson holds him back: the practice is free from the first pitch.
class MatchTutorialManager {
public:
    void Initialize();
    void Destroy() { lst.clear(); }

    const MatchTutorial* currentGroup() const;  // the first that isn't cleared
    const MatchTutorialData* current() const;
    bool isAllClear() const { return true; }

    bool isEnter = false;  // its match is prepared, and the first pitch is still to come
    std::vector<MatchTutorial> lst;
};
