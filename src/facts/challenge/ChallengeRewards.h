/*
 * Keeps ladders of rewards in which a value picks the section whose range holds it. Rows come in
 * one by one through AddData, which makes a group when its number first turns up and files the row
 * by its upper bound. Readers get a ladder from GetData and ask it for the reward.
 */
#pragma once
#include <map>

#include "cards/items/ItemUnit.h"
#include "foundation/tables/Table.h"

struct ChallengeRewardRow {
    int groupTID = 0;
    int from = 0, to = 0;
    int itemTID = 0, itemCount = 0;

    COLUMNS(Skip(1), groupTID, from, to, itemTID, itemCount)
};

// One ladder of rewards: the lowest section first.
struct ChallengeRewardData {
    struct Section {
        bool Holds(int value) const { return from <= value && value <= to; }

        int from = 0, to = 0;  // both are within
        ItemUnit reward;
        bool isLast = false;
    };

    const ItemUnit* TryGetReward(int value) const;  // none outside of all sections

    std::vector<Section> lstReward;
};

// Several such ladders, each under the number of its group.
template <class Self>
class ChallengeRewardTable : public ListTable<Self, ChallengeRewardRow> {
public:
    static const ChallengeRewardData* GetData(int groupTID) {
        auto& groups = Self::Inst().groups;
        auto group = groups.find(groupTID);
        return group == groups.end() ? nullptr : &group->second;
    }

    void Destroy() override {
        TableRows::Destroy();
        groups.clear();
    }

protected:
    void AddData(const ChallengeRewardRow& row) override { AddSection(groups[row.groupTID], row); }

private:
    static void AddSection(ChallengeRewardData& group, const ChallengeRewardRow& row) {
        auto& sections = group.lstReward;
        // Rows may come in any order: with sections ending at 1, 3 and 10, one that ends at 5 goes
        // in before the 10.
        auto next = std::ranges::upper_bound(sections, row.to, {}, &ChallengeRewardData::Section::to);
        sections.insert(next, {row.from, row.to, {row.itemTID, row.itemCount}});
        // Each insertion can change which section is last, so the flag is set anew for all.
        for (auto& section : sections) section.isLast = &section == &sections.back();
    }

    std::map<int, ChallengeRewardData> groups;
};
