#pragma once
#include "cards/tables/TeamGroupTBL.h"
#include "cards/tables/TeamResourceTBL.h"

struct TeamListData {
    int teamTID = 0;  // its year, then two digits of its own
    int teamGroupTID = 0;
    int foundationYear = 0;
    int championshipCount = 0;
    std::string homeFlag, awayFlag;  // in the ballpark
    int teamUniform = 0;
    int teamGround = 0;
    int acePitcherTID = 0, aceBatterTID = 0;
    int teamListFullNameTID = 0, teamListShortNameTID = 0;
    int teamColorTID = 0;

    int year() const { return teamTID / 100; }
    bool isAllStar() const { return !year(); }  // a side of the all-star game, and no club
    const std::string& teamFlag(bool isHome) const { return isHome ? homeFlag : awayFlag; }
    Row<TeamGroupData> teamGroupData() const { return TeamGroupTBL::GetData(teamGroupTID); }
    Row<TeamResourceData> teamResourceData() const { return TeamResourceTBL::GetData(teamTID); }

    COLUMNS(teamTID, teamGroupTID, foundationYear, championshipCount, homeFlag, awayFlag, teamUniform, teamGround,
            acePitcherTID, aceBatterTID, teamListFullNameTID, teamListShortNameTID, teamColorTID)
};

// The clubs season by season. The last season of a club stands for it.
class TeamListTBL : public KeyedTable<TeamListTBL, TeamListData, &TeamListData::teamTID> {
public:
    static int Count() { return int(GetDatas().size()); }
    static Row<Data> GetDataByTeamGroupTID(int teamGroupTID) { return Inst().dicTeamGroupTID.Find(teamGroupTID); }
    static Row<Data> GetDataByYear(int teamGroupTID, int year);
    static RowList<Data> GetDataByYear(int year) { return Inst().years.Find(year); }
    static RowList<Data> GetTeamsByGroupTID(int teamGroupTID) { return Inst().groups.Find(teamGroupTID); }
    static std::vector<Row<Data>> GetDicData(bool bTeamGroupTID);  // every team of a club, or one for each club

    std::string ToString() const override;
    void Destroy() override;

protected:
    void AddData(const Data& row) override;

private:
    RowMap<Data> dicTeamGroupTID;
    RowLists<Data> groups, years;
};
