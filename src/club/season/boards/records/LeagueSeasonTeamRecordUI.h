#pragma once
#include "ui/UIBase.h"

class TeamTotalRecord;
class Text;
class UnitRecordUI;

namespace MyClub::Season {
struct OtherRecord;
class Team;
}  // namespace MyClub::Season

class LeagueSeasonTeamRecPageUI : public UIBase {
public:
    void Apply(const MyClub::Season::OtherRecord& results, const TeamTotalRecord* totals);

private:
    Ref<Text> text_Tally, text_GameCount;
    std::vector<Ref<UnitRecordUI>> unit_PitcherRecs, unit_BatterRecs;

    FIELDS(UIBase, text_Tally, text_GameCount, unit_PitcherRecs, unit_BatterRecs)
};

// What the club did in this season, and in all of them.
class LeagueSeasonTeamRecordUI : public UIBase {
public:
    void Apply(const MyClub::Season::Team& userTeam);

private:
    Ref<LeagueSeasonTeamRecPageUI> regularRec, totalRec;

    FIELDS(UIBase, regularRec, totalRec)
};
