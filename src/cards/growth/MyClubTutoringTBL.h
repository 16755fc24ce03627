#pragma once
#include "cards/growth/KindTable.h"
#include "cards/growth/Odds.h"

struct MyClubTutoringData {
    int cardKindTID = 0;
    int level = 0;  // the one to reach
    int needPoint = 0;
    int64_t successProb = 0;

    int success() const { return MyClub::Odds::WholePercent(successProb); }

    COLUMNS(cardKindTID, level, needPoint, successProb)
};

// What the next level of a skill costs in skill points, and how likely it is.
class MyClubTutoringTBL : public KindTable<MyClubTutoringTBL, MyClubTutoringData, &MyClubTutoringData::level> {};
