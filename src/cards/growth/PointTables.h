#pragma once
#include "cards/MoneyType.h"
#include "cards/growth/KindTable.h"

struct MyClubTrainerData {
    int cardKindTID = 0;
    int overall = 0;  // as the card was born
    int adjustStaff = 0;
    int valueMin = 0, valueMax = 0;
    MoneyType moneyType{};
    int moneyValue = 0;  // the fee

    COLUMNS(cardKindTID, overall, adjustStaff, valueMin, valueMax, moneyType, moneyValue)
};

// The training points that a card is given up for.
class MyClubTrainerTBL : public KindTable<MyClubTrainerTBL, MyClubTrainerData, &MyClubTrainerData::overall> {};

struct MyClubMentoringData {
    int cardKindTID = 0;
    int overall = 0;  // as the card was born
    int addPoint = 0;

    COLUMNS(cardKindTID, overall, addPoint)
};

// The skill points that a card is given up for.
class MyClubMentoringTBL : public KindTable<MyClubMentoringTBL, MyClubMentoringData, &MyClubMentoringData::overall> {};

struct MyClubSkillChangeData {
    int cardKindTID = 0;
    int skillCount = 0;
    int addPoint = 0;

    COLUMNS(cardKindTID, skillCount, addPoint)
};

// What its skills add to those.
class MyClubSkillChangeTBL
    : public KindTable<MyClubSkillChangeTBL, MyClubSkillChangeData, &MyClubSkillChangeData::skillCount> {};

struct MyClubPointChangeData {
    NESTED_ENUM(Type, CardKind = 1, Overall)

    int tID = 0;
    Type type = Type::CardKind;
    int valueMin = 0, valueMax = 0;  // a slot for a kind has it in valueMin
    int stringID = 0;

    bool Covers(int cardKindTID) const { return type == Type::CardKind && cardKindTID == valueMin; }

    COLUMNS(tID, type, valueMin, valueMax, stringID)
};

// The slots that choose many cards to give up at once.
class MyClubPointChangeTBL
    : public KeyedTable<MyClubPointChangeTBL, MyClubPointChangeData, &MyClubPointChangeData::tID, Repeats::Allowed> {
public:
    using KeyedTable::GetData;
    static Row<Data> GetData(Data::Type type, int valueMin);
};
