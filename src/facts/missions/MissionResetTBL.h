#pragma once
#include "cards/MoneyType.h"
#include "facts/missions/MissionTables.h"

struct MissionResetData {
    MissionTermType termType{};
    MoneyType moneyType{};
    int price = 0;

    COLUMNS(termType, moneyType, price)
};

// What it costs to begin a term's missions anew.
class MissionResetTBL : public KeyedTable<MissionResetTBL, MissionResetData, &MissionResetData::termType> {
public:
    // The day's visit can't be made a second time, so it stays done.
    static bool BeginsAnew(const MissionRepeatTBLData& mission) {
        return mission.missionTermType == MissionTermType::Daily && mission.missionType != MissionType::Login;
    }
};
