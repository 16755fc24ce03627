#pragma once
#include <map>

#include "lobby/mastery/MasteryTables.h"

struct UserMasterySkillCustomKey {
    int listTID = 0, level = 0;
};

namespace Mastery {
// What the service knows of it.
struct InfoCacheData {
    std::vector<int> arr_masteryPoint;  // left to spend, of the pages Club, League and Roleplaying
    std::vector<UserMasterySkillCustomKey> lstSkillCustomKey;
};

struct MasteryBase {
    bool isMaxLevel() const { return level == listData->maxLevel; }
    int nextLevelRequiredPoint() const;           // -1 when there is no next one
    Row<UserMasterySkillData> skillData() const;  // none before it is learned
    void LevelUp(int newLevel);

    Row<UserMasteryListData> listData;
    int level = 0;
    int usedLevelupPoint = 0;  // since the game was started
};
}  // namespace Mastery

namespace User {
// What the player's account has learned.
class MasteryManager {
public:
    void Initialize();
    void CacheMasteryInfo(const Mastery::InfoCacheData& info);
    void CacheRemainPoint(const std::vector<int>& points);  // pages without an entry keep theirs
    int GetRemainPoint(Mastery::Type page) const;

    bool AbleLevelup(const Mastery::MasteryBase& mastery) const;
    Mastery::MasteryBase* GetMastery(int listTID);
    const Mastery::MasteryBase* GetMastery(int listTID) const {
        return const_cast<MasteryManager*>(this)->GetMastery(listTID);
    }
    bool ContainMasterySkill(int skillTID) const;       // that level of it, or a higher one
    int GetIncrease(Mastery::EffectType effect) const;  // percent

    Mastery::InfoCacheData infoCacheData;  // as of the login
    std::vector<Mastery::MasteryBase> lstMasteryBase;

private:
    std::map<Mastery::Type, int> remainPoints;
};
}  // namespace User
