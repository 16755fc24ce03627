/*
 * Declares the team card and the small records that its template fills with references to texts,
 * images and graphics. A TeamUnit carries the ids and the year that the setters need, and
 * UnitTeamUI passes them on to its records. The records hold what to draw on, not the team shown,
 * so nothing here can tell later which team was applied.
 */
#pragma once
#include <optional>

#include "cards/utility/UnitEnum.h"
#include "runtime/base/Color.h"
#include "ui/UIBase.h"
#include "ui/widgets/cards/UnitSName.h"

class Graphic;
class Image;

// A club in one of its seasons.
struct TeamUnit {
    // All three at 0 is the empty unit that Build returns for id 0.
    int teamTID = 0, teamGroupTID = 0, year = 0;

    static std::optional<TeamUnit> Build(int teamTID);                 // none for a team there never was
    static std::optional<TeamUnit> BuildByGroupTID(int teamGroupTID);  // as it is now
};

namespace UnitS {
class Stadium : public Record {
public:
    Ref<Text> txtName, txtHometown, txtDesc;
    // Picks the text format for the description: several lines or one.
    bool isMultiLine = false;
    Ref<Image> imgIcon;

    FIELDS(Record, txtName, txtHometown, txtDesc, isMultiLine, imgIcon)
};

class TeamMarkItem : public Record {
public:
    // Decides which picture of the team goes to imgLogo, so a mark must be given its type in the
    // template unless the default suits it.
    UnitEnum::TeamMark markType = UnitEnum::TeamMark::TeamMark_64;
    Ref<Image> imgLogo;

    FIELDS(Record, markType, imgLogo)
};

class TeamMark : public Record {
public:
    std::vector<TeamMarkItem> marks;

    FIELDS(Record, marks)
};

// What is drawn in a colour of the team.
class Color : public Record {
public:
    std::vector<Ref<Graphic>> uiColors;

    // Const because it changes the graphics referred to, not the list itself.
    void Set(const ::Color& color, float alpha) const;

    FIELDS(Record, uiColors)
};
}  // namespace UnitS

// Shows a team: whatever of these its template has.
class UnitTeamUI : public UIBase {
public:
    // Nothing changes for a team there never was.
    void Apply(int teamTID) { Apply(TeamUnit::Build(teamTID)); }
    // The other two forms end here, so a rule for missing teams needs to stand in this one alone.
    void Apply(const std::optional<TeamUnit>& team);
    void ApplyByGroupTID(int teamGroupTID) { Apply(TeamUnit::BuildByGroupTID(teamGroupTID)); }

    void SetTeamName(int teamTID, int year, bool bEnglish, bool bShort, bool bYear);
    void SetTeamNameByTeamTID(int teamTID, int year);
    // Puts a user's name in the place of the team's, with year 0 and the year flag off, as a user
    // has no season.
    void SetTeamNameByUserName(const std::string& userName) { teamName.SetName(userName, 0, false); }
    void SetTeamYear(int year, bool bFull) { teamName.SetYear(year, bFull); }
    void SetTeamInformationByTeamTID(int teamTID);
    void SetStadiumByTeamTID(int teamTID);
    void SetStadiumByStadiumTID(int stadiumTID);
    void SetTeamMarkByTeamTID(int teamTID);
    void SetTeamMarkByTeamGroupTID(int groupTID);

    void SetTeamColorByTeamTID(int teamListTID, float alpha);
    void SetTeamSubColorByTeamTID(int teamTID, float alpha);
    void SetTeamSubColorByTeamGroupTID(int groupTID, float alpha);
    void SetTeamSymbolColorByTeamTID(int teamTID, float alpha);
    void SetTeamSymbolColorByTeamGroupTID(int groupTID, float alpha);

private:
    UnitS::Name teamName;
    UnitS::Stadium stadiumName;
    UnitS::TeamMark teamMark;
    UnitS::Color teamMainColor, teamSubColor, teamSymbolColor;

    FIELDS(UIBase, teamName, stadiumName, teamMark, teamMainColor, teamSubColor, teamSymbolColor)
};
