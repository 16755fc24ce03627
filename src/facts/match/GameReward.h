#pragma once
#include <any>
#include <map>
#include <vector>

#include "cards/PlayerPosition.h"
#include "cards/items/ItemUnit.h"
#include "net/Result.h"
#include "runtime/object/Shared.h"

class PlayerBase;

namespace Match {
// What the service granted for a match.
class GameReward {
public:
    // The service sends those before Max.
    NESTED_ENUM(Type, None, EXP_Result, MyClubRankPoint_Result, MyClubRankPoint_WinStreak, MyClubReward_Result,
                MyClubReward_Record, MyClubReward_Mastery, MyClubReward_HotTime, ChampPreliminaryPoint_Result, Max,
                EXP_Add, EXP_Prev, EXP_Remain, MyClubRankPoint_Add, MyClubRankPoint_Pre, MyClubRankPoint_Remain,
                MyClubReward_Add, MyClubReward_Remain, ChampPreliminaryPoint_Add, ChampPreliminaryPoint_Remain)

    // What a card has learned.
    struct EXP {
        int prevExp() const { return totalExp - addExp; }
        int maxExp() const;       // of its next training; 0 without a club
        float addExpPer() const;  // of that

        int uID = 0, TID = 0, cardKind = 0;
        PlayerPosition position = PlayerPosition::Max;
        int addExp = 0, totalExp = 0;
        int index = 0;  // its place among equals
        Shared<PlayerBase> pBase;
    };

    void Clear() { *this = {}; }
    void Complete(Net::Result said = {}) {
        answer = std::move(said);
        isValid = true;
    }

    void SetReward(Type type, int64_t value) { rewards.try_emplace(type, Data{value}); }  // the first one stays
    void SetRewardPer(Type type, int per);                                                // of one that is there
    int64_t GetReward(Type type) const { return Find(type).curValue; }
    int GetRewardPer(Type type) const { return Find(type).addPer; }
    void SumUpRewards();  // the totals of what the service sent

    void AddPlayerExp(Shared<PlayerBase> card, int addExp, int totalExp, int index);
    void SortPlayerExpByAdd();
    // The first of the list; none when it has none.
    const EXP* FindBestPitcherAddEXP() const { return FindFirst(true); }
    const EXP* FindBestBatterAddEXP() const { return FindFirst(false); }

    std::vector<EXP> addExpList;
    ItemUnits items;
    bool isValid = false;      // the answer has come, even if it was a refusal
    Net::Result answer;        // which the result page tells then
    std::any reward;           // whatever a mode has besides
    bool hasFilmPaid = false;  // the one that is offered after it

private:
    struct Data {
        int64_t curValue = 0;
        int addPer = 0;  // a bonus, in percent
    };
    Data Find(Type type) const;
    const EXP* FindFirst(bool isPitcher) const;

    std::map<Type, Data> rewards;
};
}  // namespace Match
