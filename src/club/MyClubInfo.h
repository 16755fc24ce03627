#pragma once
#include <array>
#include <span>

#include "cards/StatUnit.h"

namespace MyClub {
class Training {
public:
    void Build(int newExp, int newCount) {
        exp = newExp;
        count = newCount;
    }
    void SetCount(int newCount) { count = newCount; }
    void Reset() { Build(0, 0); }

    int exp = 0;    // towards the next training
    int count = 0;  // trainings so far
    double staffExpUpRate = 0;
};

struct Attribute {
    int slotIdx = 0;
    int tID = 0;  // a skill; 0 is an empty slot
};

class Attributes {
public:
    void Build(int slotIdx, int tID) {
        if (size_t(slotIdx) < lst.size()) lst[size_t(slotIdx)].tID = tID;
    }
    StatUnit GetStat() const;  // what the skills add

    std::array<Attribute, 3> lst{{{0}, {1}, {2}}};
};

class Enhance {
public:
    void Build(int newCount, int newPoint) {
        count = newCount;
        point = newPoint;
    }

    StatUnit GetStat(int cardKindTID) const;  // what all its levels add

    int count = 0;
    int point = 0;  // towards the next step, in millionths of a percent
};
}  // namespace MyClub

// What a club has made of a card.
class MyClubInfo {
public:
    MyClubInfo(int cardTID, int cardKindTID) : cardTID(cardTID), cardKindTID(cardKindTID) {}

    void CopyTo(MyClubInfo& toInfo) const;  // the card and its coach stay
    void Reset() { training.Reset(); }
    void OnUpgrade(int newCardTID, int newCardKindTID);  // the club's work on the old card is lost
    bool isAbleTraining() const;                         // it has the experience for one more
    bool isAbleUpgrade() const;                          // it is fully trained, and there is a better kind
    void SetStaffExpUp(double rate) { training.staffExpUpRate = rate; }
    void SetAttribute(std::span<const MyClub::Attribute> attributes);  // the other slots are emptied

    int cardTID = 0, cardKindTID = 0;
    bool isEffHeadCoach = false;
    bool isPreferEffect = false;  // the coach likes the card's team
    MyClub::Training training;
    MyClub::Attributes attribute;
    MyClub::Enhance enhance;
};
