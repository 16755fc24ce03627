/*
 * Describes the kinds of cards by name, group and class, and by their part in upgrading. While
 * rows are added, the numbers of the marked kinds are also gathered in two lists, so that callers
 * need not search the table.
 */
#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefineKindData {
    int tID = 0;
    std::string name;
    int cardGroupTID = 0;
    int cardClassTID = 0;
    bool isUpgradable = false;
    bool isUpgradeMake = false;  // others are upgraded with it

    COLUMNS(tID, name, cardGroupTID, cardClassTID, isUpgradable, isUpgradeMake)
};

class PlayerDefineKindTBL : public KeyedTable<PlayerDefineKindTBL, PlayerDefineKindData, &PlayerDefineKindData::tID> {
public:
    // Both lists follow the order of the rows, and a kind with both marks stands in both.
    static const std::vector<int>& GetUpgradableList() { return Inst().upgradableList; }
    static const std::vector<int>& GetUpgradeMakeList() { return Inst().upgradeMakeList; }

    void Destroy() override;

protected:
    void AddData(const Data& row) override;

private:
    std::vector<int> upgradableList, upgradeMakeList;
};
