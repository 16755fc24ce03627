#pragma once
#include "foundation/tables/Table.h"

struct LoginAccountSelectData {
    int TID = 0;
    std::string iconRescName, buttonName;
    bool isActive = false, isAlertActive = false;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        int active = 0, alertActive = 0;
        cells.Read(TID, iconRescName, buttonName, active, alertActive);
        isActive = active > 0;
        isAlertActive = alertActive > 0;
    }
};

// The ways to sign in. The login's own buttons don't ask it: they are needed before the tables have arrived.
class LoginAccountSelectTBL
    : public KeyedTable<LoginAccountSelectTBL, LoginAccountSelectData, &LoginAccountSelectData::TID, Repeats::Allowed> {
};
