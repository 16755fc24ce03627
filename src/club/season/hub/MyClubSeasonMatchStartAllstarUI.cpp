#include "club/season/hub/MyClubSeasonMatchStartAllstarUI.h"

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/Roster.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "club/season/boards/ClubLineups.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/events/AllStarFactory.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(AllStarRowUI)
RECORD(MyClubSeasonMatchStartAllstarUI::SideUI)
COMPONENT(MyClubSeasonMatchStartAllstarUI)

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

namespace {
bool IsOwn(const AllStarPlayer& star) { return star.teamTID == scheduleMgr().userTeamTID(); }

std::string FiguresOf(const AllStarPlayer& star) {
    const TeamRecordInfo& season = scheduleMgr().teamMgr.FindTeam(star.teamTID)->recordInfo;
    if (PlayerDefinePositionIdTBL::IsPitcher(star.position)) {
        auto pitched = season.FindPitcherRecord(0, star.cardTID);
        return pitched ? Manage::Utility::GetStringFormat(Texts::starsERA, Format("{0:0.00}", pitched->ERA())) : "";
    }
    auto batted = season.FindBatterRecord(0, star.cardTID);
    return batted ? Manage::Utility::GetStringFormat(Texts::starsAverageAndHomeRuns, Format("{0:.000}", batted->AVG()),
                                                     batted->GetRecord(BatterRecordType::Homerun))
                  : "";
}

std::string SurnameOf(const PlayerBase& card) { return card.name().substr(card.name().rfind(' ') + 1); }

std::string Joined(const std::vector<std::string>& names) {
    std::string list;
    for (auto& name : names) list += (list.empty() ? "" : ", ") + name;
    return list;
}

// There is room for a few names.
std::string YourStars(std::vector<std::string> names) {
    constexpr size_t room = 5, named = 3;
    const size_t others = names.size() > room ? names.size() - named : 0;
    names.resize(names.size() - others);
    if (names.empty()) return Manage::Utility::GetString(Texts::noneOfYoursIsStar);
    return others ? Manage::Utility::GetStringFormat(Texts::yourStarsAndMore, Joined(names), others)
                  : Manage::Utility::GetStringFormat(Texts::yourStars, Joined(names));
}

// Of his own side he reads who of his club is in it, wherever in the lineup.
std::string ChosenOf(const AllStarTeam& side, bool isLed) {
    std::vector<std::string> own, clubs;
    for (auto& star : side.players)
        if (auto card = IsOwn(star) ? PlayerFactory::BuildNewCard(star.cardTID) : nullptr)
            own.push_back(SurnameOf(*card));
    if (isLed) return YourStars(own);
    for (auto& team : scheduleMgr().teamMgr.teams)
        if (MyClub::Utility::GetAllStarTeamTID(team->teamTID) == side.teamID)
            clubs.push_back(Manage::Utility::GetTeamName(team->teamTID, false, true));
    return Joined(clubs);
}
}  // namespace

void AllStarRowUI::Apply(const AllStarPlayer& star) {
    auto card = PlayerFactory::BuildNewCard(star.cardTID);
    SetActive(bool(card));
    if (!card) return;
    uiTeam->Apply(star.teamTID);
    image_Own->SetActive(IsOwn(star));
    UIUtil::SetText(text_Position, Manage::Utility::GetPositionNameENG(star.position));
    UIUtil::SetText(text_Name, card->name());
    UIUtil::SetText(text_Figures, FiguresOf(star));
}

void MyClubSeasonMatchStartAllstarUI::SideUI::Apply(const AllStarTeam& side, bool isLed) const {
    unit_Ground->Apply(side.teamID);
    unit_Team->Apply(side.teamID);
    image_MyTeam->SetActive(isLed);
    UIUtil::SetText(text_Chosen, ChosenOf(side, isLed));
    constexpr size_t batters = 9, bench = 5;  // the pitcher who begins comes after them
    for (size_t i = 0; i < rows.size(); ++i) rows[i]->Apply(side.players.at(i < batters ? i : i + bench));
}

void MyClubSeasonMatchStartAllstarUI::Apply() {
    auto& league = scheduleMgr();
    const auto sides = AllStarFactory::BuildTeams(league.teamMgr);
    if (sides.empty()) return;
    const int led = MyClub::Utility::GetAllStarTeamTID(league.userTeamTID());
    ui_Away.Apply(sides[0], sides[0].teamID == led);
    ui_Home.Apply(sides[1], sides[1].teamID == led);
    ShowPride(sides[sides[1].teamID == led]);
}

void MyClubSeasonMatchStartAllstarUI::ShowPride(const AllStarTeam& led) {
    auto own = std::ranges::find_if(led.players, IsOwn);
    const auto card = own == led.players.end() ? nullptr : PlayerFactory::BuildNewCard(own->cardTID);
    go_Pride->SetActive(bool(card));
    go_NoPride->SetActive(!card);
    if (!card) return;
    uiCard->Apply(card);
    UIUtil::SetText(text_Name, card->name());
    UIUtil::SetText(text_Figures, FiguresOf(*own));
}

void MyClubSeasonMatchStartAllstarUI::ShowSide(size_t side) {
    const auto sides = AllStarFactory::BuildTeams(scheduleMgr().teamMgr);
    if (side >= sides.size()) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto roster = MakeShared<Roster>();
    for (auto& star : sides[side].players) {
        if (auto card = PlayerFactory::BuildNewCard(star.cardTID, star.position, star.lineup))
            roster->AddCard(card, RosterType::Lineup);
    }
    ShowLineup(Team(sides[side].teamID, roster, false, scheduleMgr().level()));
}
