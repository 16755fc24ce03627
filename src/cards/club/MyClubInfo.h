#pragma once
#include <array>
#include <span>

#include "cards/StatUnit.h"
#include "runtime/object/Shared.h"

struct MyClubPlayerSkillListData;

namespace MyClub {
// A card gathers experience, spends it on a training, and so on until it is fully trained. It needs only tables, so
// the service judges by it too.
class Training {
public:
    enum class State { Finished, ExpUp, Training, Upgrade };  // what can be done next

    Training(int cardTID, int cardKindTID) : cardTID(cardTID), cardKindTID(cardKindTID) {}

    void Build(int newExp, int newCount) {
        exp = newExp;
        count = newCount;
    }
    void SetExp(int newExp) { exp = newExp; }
    void SetCount(int newCount) { count = newCount; }
    void AddExp(int add);  // what the next training doesn't need is lost
    void Reset() { Build(0, 0); }

    int maxExp() const;  // what the next training needs
    int maxCount() const;
    int missingExp() const { return std::max(maxExp() - exp, 0); }  // also its price in training points
    bool isExpMax() const { return exp >= maxExp(); }
    bool isTrainingMax() const { return count >= maxCount(); }
    bool isAbleExpUp() const { return !isTrainingMax() && !isExpMax(); }
    bool isAbleTraining() const { return !isTrainingMax() && isExpMax(); }
    bool isAbleUpgrade() const;  // it is fully trained, and its player has a better card that season
    bool isGrowing() const;      // cards of its kind may be upgraded
    bool isStaffExpBuff() const { return staffExpUpRate > 0; }
    State state() const;

    float GetExpRate(int ofExp) const;
    float expRate() const { return GetExpRate(exp); }
    int expPercent() const;
    float trainingRate() const;

    int cardTID = 0, cardKindTID = 0;
    int exp = 0;    // towards the next training
    int count = 0;  // trainings so far
    double staffExpUpRate = 0;
};

// A place for a skill.
struct Attribute {
    bool isEmpty() const { return tID < 1; }
    Row<MyClubPlayerSkillListData> data() const;
    bool isValid() const { return bool(data()); }
    int level() const;  // 0 without a skill

    int slotIdx = 0;
    int tID = 0;
};

class Attributes {
public:
    static constexpr int maxCount = 3;

    void Build(int slotIdx, int tID) {
        if (size_t(slotIdx) < lst.size()) lst[size_t(slotIdx)].tID = tID;
    }
    void Reset() { *this = {}; }

    const Attribute& operator[](int slotIdx) const { return lst.at(size_t(slotIdx)); }
    int useCount() const;
    bool isAttribute() const;  // it has a skill that the game knows
    StatUnit GetStat() const;  // what the skills add

    std::array<Attribute, maxCount> lst{{{0}, {1}, {2}}};
};

class Enhance {
public:
    explicit Enhance(int cardKindTID) : cardKindTID(cardKindTID) {}

    void Build(int newCount, int newPoint) {
        count = newCount;
        point = newPoint;
    }

    int maxCount() const;
    bool isEnhance() const;    // it can rise another level
    float bonusProb() const;   // its points in percent, cut to one decimal
    StatUnit GetStat() const;  // what all its levels add

    int cardKindTID = 0;
    int count = 0;
    int point = 0;  // failures add to the next chance, in millionths of a percent
};
}  // namespace MyClub

// What a club has made of a card.
class MyClubInfo {
public:
    MyClubInfo(int cardTID, int cardKindTID)
        : cardTID(cardTID), cardKindTID(cardKindTID), training(cardTID, cardKindTID), enhance(cardKindTID) {}

    void CopyTo(MyClubInfo& toInfo) const;  // the card and its coach stay
    void Reset() { training.Reset(); }
    void OnUpgrade(int newCardTID, int newCardKindTID);  // the club's work on the old card is lost
    bool isAbleTraining() const { return training.isAbleTraining(); }
    bool isAbleUpgrade() const { return training.isAbleUpgrade(); }
    void SetStaffExpUp(double rate) { training.staffExpUpRate = rate; }
    void ClearStaffExpUp() { SetStaffExpUp(0); }
    void SetAttribute(std::span<const MyClub::Attribute> attributes);  // the other slots are emptied
    const MyClub::Attribute* GetAttribute(int slotIdx) const;          // none for what is no slot

    int cardTID = 0, cardKindTID = 0;
    bool isEffHeadCoach = false;
    bool isPreferEffect = false;  // the coach likes the card's team
    MyClub::Training training;
    MyClub::Attributes attribute;
    MyClub::Enhance enhance;
};
