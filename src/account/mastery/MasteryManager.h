#pragma once
#include <array>
#include <span>
#include <vector>

#include "account/mastery/MasteryType.h"
#include "runtime/object/Shared.h"

struct UserMasteryStepData;

struct UserMasterySkillCustomKey {
    int listTID = 0, level = 0;
};

namespace Mastery {
class MasteryBase;

// What the service knows of it.
struct InfoCacheData {
    std::vector<int> arr_masteryPoint;  // left to spend, of the pages Club, League and Roleplaying
    std::vector<UserMasterySkillCustomKey> lstSkillCustomKey;
};
}  // namespace Mastery

namespace User {
// What the player's account has learned. The service decides; its answers come in here.
class MasteryManager {
public:
    using Masteries = std::vector<Shared<Mastery::MasteryBase>>;

    // One page.
    struct Core {
        bool IsPossibleReset() const;  // something is learned

        int remainPoint = 0;
        Masteries lstCoreMastery;
    };

    void Initialize();
    void CacheMasteryInfo(const Mastery::InfoCacheData& info);
    void SetPoint(Mastery::Type page, int points);
    void CacheRemainPoint(const std::vector<int>& points);  // pages without an entry keep theirs

    Core GetCore(Mastery::Type page) const;
    Shared<Mastery::MasteryBase> GetMastery(int listTID) const;
    Masteries GetMasteryBasesFromListTIDList(std::span<const int> listTIDs) const;  // those there are, in that order

    bool AbleLevelup(const Mastery::MasteryBase& mastery) const;
    bool ContainMasterySkill(int skillTID) const;                // that level of it, or a higher one
    bool IsOpen(const UserMasteryStepData& step) const;

    int GetIncrease(Mastery::EffectType effect) const { return GetPercentage(+effect); }
    int increaseInResultGoldPercentage() const;  // of the gold for a match

    Mastery::InfoCacheData infoCacheData;  // as of the login
    Masteries lstMasteryBase;

private:
    int GetPercentage(int listTID) const;
    int GetRemainPoint(Mastery::Type page) const;  // -1 for what is no page

    std::array<int, +Mastery::Type::Max> remainPoints{};
};
}  // namespace User
