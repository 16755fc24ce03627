#pragma once
#include "cards/StatUnit.h"
#include "foundation/tables/Table.h"

struct TeamDeckListTBLData {
    struct Condition {
        int conditionType = 0;  // 0 is none
        std::array<int, 3> values{};
        int leastPlayer = 0;  // how many cards must meet it

        COLUMNS(conditionType, values, leastPlayer)
    };

    int TID = 0;
    int category = 0, group = 0, uiGroup = 0;
    int grade = 0;
    std::string name;
    std::array<Condition, 5> conditions;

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
