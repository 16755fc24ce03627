/*
 * Fills a team card from the game's tables. Apply is the full path: Build turns an id into a
 * TeamUnit, and each setter then looks up its own row and writes to the texts, images or graphics
 * that the template has bound. The setters also work one at a time, without Apply. Names, marks
 * and the main colour are looked up by team id, sub and symbol colours by group id, so the
 * variants that take the other id translate it first.
 */
#include "ui/widgets/cards/UnitTeamUI.h"

#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "engine/tables/StadiumTBL.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"

namespace UnitS {
RECORD(Stadium)
RECORD(TeamMarkItem)
RECORD(TeamMark)
RECORD(Color)

void Color::Set(const ::Color& color, float alpha) const {
    // The alpha of the table colour is dropped for the one passed in: a colour stored at 0.5 and
    // set with alpha 1 is drawn at 1.
    for (auto& graphic : uiColors) UIUtil::SetColor(graphic, {color.r, color.g, color.b, alpha});
}
}  // namespace UnitS

COMPONENT(UnitTeamUI)

using namespace Manage::Utility;

std::optional<TeamUnit> TeamUnit::Build(int teamTID) {
    // Id 0 gives an empty unit and an unknown id gives none. Apply does nothing for either, but
    // other callers of Build can tell them apart.
    if (teamTID == 0) return TeamUnit();
    auto team = GetTeamListData(teamTID);
    return team ? std::optional(TeamUnit{teamTID, team->teamGroupTID, team->year()}) : std::nullopt;
}

std::optional<TeamUnit> TeamUnit::BuildByGroupTID(int teamGroupTID) {
    auto team = TeamListTBL::GetDataByTeamGroupTID(teamGroupTID);
    // Goes through Build again with the team id of the row, so that year and group are filled in
    // one place.
    return team ? Build(team->teamTID) : std::nullopt;
}

void UnitTeamUI::Apply(const std::optional<TeamUnit>& team) {
    // Leaves before anything is written, so the card keeps the team it showed before.
    if (!team || team->teamTID == 0) return;
    SetTeamNameByTeamTID(team->teamTID, team->year);
    SetTeamInformationByTeamTID(team->teamTID);
    SetStadiumByTeamTID(team->teamTID);
    SetTeamYear(team->year, teamName.isFull);
    SetTeamMarkByTeamTID(team->teamTID);
    SetTeamColorByTeamTID(team->teamTID, 1);
    SetTeamSubColorByTeamGroupTID(team->teamGroupTID, 1);
    SetTeamSymbolColorByTeamGroupTID(team->teamGroupTID, 1);
}

void UnitTeamUI::SetTeamName(int teamTID, int year, bool bEnglish, bool bShort, bool bYear) {
    teamName.SetName(GetTeamName(teamTID, bEnglish, bShort), year, bYear);
}

void UnitTeamUI::SetTeamNameByTeamTID(int teamTID, int year) {
    // The three flags come from the template's name record, so each card settles its own language,
    // length and year.
    SetTeamName(teamTID, year, teamName.isEnglish, teamName.isShortName, teamName.isYear);
}

void UnitTeamUI::SetTeamInformationByTeamTID(int teamTID) {
    auto team = GetTeamListData(teamTID);
    if (!team) return;
    // Both formats receive the same two values in the same order; a change to one must be made in
    // the other.
    UIUtil::SetText(teamName.txtDesc, teamName.isMultiLine ? Texts::foundedAndTitlesInLines : Texts::foundedAndTitles,
                    team->foundationYear, team->championshipCount);
}

void UnitTeamUI::SetStadiumByTeamTID(int teamTID) {
    if (auto team = GetTeamListData(teamTID)) SetStadiumByStadiumTID(team->teamGround);
}

void UnitTeamUI::SetStadiumByStadiumTID(int stadiumTID) {
    auto stadium = StadiumTBL::GetData(stadiumTID);
    // Set on both paths, so that a card used again after a missing stadium gets its two texts
    // back.
    UIUtil::SetActive(stadiumName.txtName, bool(stadium));
    UIUtil::SetActive(stadiumName.txtHometown, bool(stadium));
    if (!stadium) return;
    auto& info = stadium->info;
    UIUtil::SetText(stadiumName.txtName, info.name);
    UIUtil::SetText(stadiumName.txtHometown, info.regionName);
    UIUtil::SetText(stadiumName.txtDesc, stadiumName.isMultiLine ? Texts::fencesAndSeatsInLines : Texts::fencesAndSeats,
                    info.penceL, info.penceC, GetNumberString(info.seatCount));
    UIUtil::SetImage(stadiumName.imgIcon, "StadiumIcon", stadium->icon);
}

namespace {
// Each mark type has its own source and its own name column in the resource row. TeamMark_430 is
// fetched as a sprite by name; the others are looked up in an atlas.
Shared<Sprite> FindMark(const TeamResourceData& pictures, UnitEnum::TeamMark type) {
    auto in = [](const Shared<Atlas>& atlas, const std::string& name) {
        // An atlas that is not there yields an empty sprite instead of a null access.
        return atlas ? atlas->Find(name) : Shared<Sprite>();
    };
    using enum UnitEnum::TeamMark;
    switch (type) {
        case TeamMark_64: return in(GetAtlasTeamMark64(), pictures.emblem_64);
        case TeamMark_340: return in(GetAtlasTeamMark340(), pictures.emblem_340);
        case TeamMark_410: return in(GetAtlasTeamMark410(), pictures.emblem_410);
        case TeamMark_430: return GetSpriteTeamMark430(pictures.emblem_430);
        case TeamBG_UserInfo: return in(GetAtlasTeamBGUserInfo(), pictures.userInfoBG);
        case TeamBG_UserInfoClub: return in(GetAtlasTeamBGUserInfoClub(), pictures.userInfoClubBG);
        case TeamBG_410: return in(GetAtlasTeamMarkBG410(), pictures.emblemBG_410);
    }
    // Reached by a type that has no case above; the caller then gets an empty sprite.
    return {};
}
}  // namespace

void UnitTeamUI::SetTeamMarkByTeamTID(int teamTID) {
    auto pictures = TeamResourceTBL::GetData(teamTID);
    if (!pictures) return;
    // One card may hold several marks of different types, all served from the same resource row.
    for (auto& mark : teamMark.marks) UIUtil::SetImage(mark.imgLogo, FindMark(*pictures, mark.markType));
}

void UnitTeamUI::SetTeamMarkByTeamGroupTID(int groupTID) { SetTeamMarkByTeamTID(GetTeamTIDFromTeamGroupTID(groupTID)); }

void UnitTeamUI::SetTeamColorByTeamTID(int teamListTID, float alpha) {
    teamMainColor.Set(GetTeamColor(teamListTID), alpha);
}

void UnitTeamUI::SetTeamSubColorByTeamTID(int teamTID, float alpha) {
    SetTeamSubColorByTeamGroupTID(GetTeamGroupTIDFromTeamTID(teamTID), alpha);
}

void UnitTeamUI::SetTeamSubColorByTeamGroupTID(int groupTID, float alpha) {
    // Sub and symbol colours belong to the group, so teams that share a group get the same ones.
    teamSubColor.Set(GetTeamSubColor(groupTID), alpha);
}

void UnitTeamUI::SetTeamSymbolColorByTeamTID(int teamTID, float alpha) {
    SetTeamSymbolColorByTeamGroupTID(GetTeamGroupTIDFromTeamTID(teamTID), alpha);
}

void UnitTeamUI::SetTeamSymbolColorByTeamGroupTID(int groupTID, float alpha) {
    teamSymbolColor.Set(GetTeamSymbolColor(groupTID), alpha);
}
