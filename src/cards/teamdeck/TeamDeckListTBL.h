#pragma once
#include "cards/StatUnit.h"
#include "foundation/tables/Table.h"

struct TeamDeckListTBLData {
    struct Condition {
        int conditionType = 0;  // 0 is none
        std::array<int, 3> values{};
        int leastPlayer = 0;  // how many cards must meet it

        bool isActive() const { return conditionType > 0; }

        COLUMNS(conditionType, values, leastPlayer)
    };

    int TID = 0;
    int category = 0;  // an entry of the filter
    int group = 0;     // only one deck of a group can be in force
    int uiGroup = 0;   // the grades of one deck share it
    int grade = 0;
    std::string name;
    std::array<Condition, 5> conditions;

    bool isCommonGroup() const { return category < 2000; }
    bool isPitcherGroup() const { return category >= 2000 && category < 3000; }
    bool isBatterGroup() const { return category >= 3000; }
    const StatUnit* statUnit() const;  // what it adds to a card; none when it adds nothing

    COLUMNS(TID, category, group, uiGroup, grade, name, conditions)
};

// Team decks: cards that belong together make each other better.
class TeamDeckListTBL
    : public KeyedTable<TeamDeckListTBL, TeamDeckListTBLData, &TeamDeckListTBLData::TID, Repeats::Allowed> {};

struct TeamDeckEffectData {
    int TID = 0;  // the deck
    StatUnit addStat;

    COLUMNS(TID, std::span(addStat.detailStats).first(20))
};

class TeamDeckEffectTBL
    : public KeyedTable<TeamDeckEffectTBL, TeamDeckEffectData, &TeamDeckEffectData::TID, Repeats::Allowed> {};
