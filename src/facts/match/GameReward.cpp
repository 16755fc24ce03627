/*
 * Sums parts of a reward into totals, and lists what each player's card gained. The parts must be
 * set before SumUpRewards, and FindFirst gives the greatest gain only after SortPlayerExpByAdd.
 */
#include "facts/match/GameReward.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/tables/PlayerExpTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"

namespace Match {
// The need depends on the card's training count. It is 0 without a card, its club data or a table
// row.
int GameReward::EXP::maxExp() const {
    auto design = pBase && pBase->myClubInfo ? PlayerMyClubTBL::GetData(TID) : nullptr;
    auto needs = design ? PlayerExpTBL::GetData(design->expTID) : nullptr;
    return needs ? needs->GetExp(pBase->myClubInfo->training.count) : 0;
}

float GameReward::EXP::addExpPer() const {
    if (addExp < 1) return 0;
    // 50 of 200 gives 25. A tiny gain still shows as 0.01, and a need of 0 counts as full.
    return maxExp() ? std::clamp(float(addExp) / float(maxExp()) * 100, 0.01f, 100.0f) : 100;
}

GameReward::Data GameReward::Find(Type type) const {
    auto found = rewards.find(type);
    return found == rewards.end() ? Data() : found->second;
}

void GameReward::SetRewardPer(Type type, int per) {
    // The test keeps operator[] from creating a reward that was never given.
    if (rewards.contains(type)) rewards[type].addPer = per;
}

void GameReward::SumUpRewards() {
    auto sumUp = [&](Type total, std::initializer_list<Type> parts) {
        int64_t sum = 0;
        for (Type part : parts) sum += GetReward(part);
        // A sum of 0 leaves the total as it was, whereas ChampPreliminaryPoint_Add below is set
        // even to 0.
        if (sum > 0) SetReward(total, sum);
    };
    using enum Type;
    sumUp(EXP_Add, {EXP_Result});
    sumUp(MyClubRankPoint_Add, {MyClubRankPoint_Result, MyClubRankPoint_WinStreak});
    sumUp(MyClubReward_Add, {MyClubReward_Result, MyClubReward_Record, MyClubReward_Mastery, MyClubReward_HotTime});
    SetReward(ChampPreliminaryPoint_Add, GetReward(ChampPreliminaryPoint_Result));
}

void GameReward::AddPlayerExp(Shared<PlayerBase> card, int addExp, int totalExp, int index) {
    addExpList.push_back(
        {card->cardUID, card->cardTID(), card->cardKindTID(), card->mainPosition(), addExp, totalExp, index, card});
}

void GameReward::SortPlayerExpByAdd() {
    // The minus sign puts the greatest share first; equal shares go by the lower index.
    std::ranges::stable_sort(addExpList, {}, [](const EXP& exp) { return std::pair(-exp.addExpPer(), exp.index); });
}

const GameReward::EXP* GameReward::FindFirst(bool isPitcher) const {
    for (auto& exp : addExpList)
        if (exp.pBase && exp.pBase->isPitcher() == isPitcher) return &exp;
    return nullptr;
}
}  // namespace Match
