/*
 * Explains an official cup from the reply that holds its rules, asked for by ID or handed in. Open
 * stores the reply and its sorted round times, then chooses the first main tab. A main tab renames
 * the sub tabs and falls back to the first of them, and a sub tab leads to ActivePage, which picks
 * the page from both choices. A page is a text, a timetable or the times within a round, and the
 * timetable lists phases before the tournament and rounds from then on.
 */
#include "modes/championship/official/ChampionshipOfficialHelpBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "net/Request.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitChoiceUI.h"

COMPONENT(ChampionshipOfficialHelpBoxUI::TimeTableUI)
COMPONENT(ChampionshipOfficialHelpBoxUI)
POPUP(ChampionshipOfficialHelpBoxUI, 135, Popup::Page, 920,
      UIResc("Championship", "Official/ChampionshipOfficialHelpBoxUI"))

using Championship::ChampState;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;
using HelpTab = ChampionshipOfficialHelpBoxUI::MainTab;

namespace {
// The number of names is also the number of sub tabs shown, and their order has to match the
// indices that ActivePage tests.
std::vector<int> SubTabsOf(HelpTab tab) {
    switch (tab) {
        case HelpTab::Tryout: return {Texts::rules, Texts::ranking};
        case HelpTab::Tournament: return {Texts::rules, Texts::eachRound, Texts::whoWinsTheCup};
        default: return {Texts::rules, Texts::scheduleOfCup};
    }
}

// The last one that has begun
int RoundOfNow(const Championship::RoomTimeTable& rounds) {
    // 0 stays when no round has begun, and no row is then marked as current. With rounds 1 and 2
    // begun and 3 still ahead the result is 2.
    int current = 0;
    for (auto& [roundNo, begins] : rounds.lstTimeTables)
        if (begins.ticks <= Clock::Now().ticks) current = std::max(current, roundNo);
    return current;
}
}  // namespace

void ChampionshipOfficialHelpBoxUI::Open(int officialID) {
    Net::Ask<Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE>(Net::R_CHAMP_OFFICIAL_DETAILINFO_RULE{officialID},
                                                    [](auto& rule) { Open(rule); });
}

void ChampionshipOfficialHelpBoxUI::Open(const Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE& rule) {
    auto box = MainUI::Open<ChampionshipOfficialHelpBoxUI>(UI::ChampionshipOfficialHelpBoxUI);
    if (!box) return;
    box->rule = rule;
    // A box that is opened again would otherwise add to the rounds of the cup before.
    box->rounds.Clear();
    for (auto& round : rule.rounds) box->rounds.Add(round.roundNo, round.date);
    box->rounds.Sort();
    // Comes last, since it draws a page from rule and rounds at once.
    box->OnActiveMainTab(MainTab::Common);
}

void ChampionshipOfficialHelpBoxUI::Init() {
    for (size_t i = 0; i < ui_MainTabs.size(); ++i)
        ui_MainTabs[i]->onChosen = Bind(this, [this, i] {
            // Choosing the current main tab again does nothing, so the sub tab in use is not
            // thrown back to the first.
            if (int(i) != +curMainTab) OnActiveMainTab(MainTab(int(i)));
        });
    for (size_t i = 0; i < ui_SubTabs.size(); ++i)
        ui_SubTabs[i]->onChosen = Bind(this, [this, i] { OnActiveSubTab(int(i)); });
}

void ChampionshipOfficialHelpBoxUI::OnActiveMainTab(MainTab tab) {
    curMainTab = tab;
    for (size_t i = 0; i < ui_MainTabs.size(); ++i) ui_MainTabs[i]->Set(int(i) == +tab);
    const auto names = SubTabsOf(tab);
    for (size_t i = 0; i < ui_SubTabs.size(); ++i) {
        ui_SubTabs[i]->SetActive(i < names.size());
        if (i < names.size()) ui_SubTabs[i]->SetName(names[i]);
    }
    OnActiveSubTab(0);
}

void ChampionshipOfficialHelpBoxUI::OnActiveSubTab(int index) {
    curSubIndex = index;
    for (size_t i = 0; i < ui_SubTabs.size(); ++i) ui_SubTabs[i]->Set(int(i) == index);
    ActivePage();
}

void ChampionshipOfficialHelpBoxUI::ActivePage() {
    const bool isFirst = curSubIndex == 0;
    switch (curMainTab) {
        case MainTab::Tryout:
            return isFirst ? ShowDesc(Texts::tryoutGames, GetString(Texts::howTryoutGamesGo))
                           : ShowDesc(Texts::whoGoesOn, GetString(Texts::howWhoGoesOn));
        case MainTab::Tournament:
            // Index 1 is out of the way after this, so what is not first below is index 2.
            if (curSubIndex == 1) return ShowRoundTime();
            return isFirst ? ShowDesc(Texts::theRounds, GetString(Texts::howRoundsGo))
                           : ShowDesc(Texts::helpWhoWins, GetString(Texts::howTiesAreBroken));
        default:
            if (!isFirst) return ShowTimeTable();
            // Either table may lack the ID: the text is then made with a maxRound of 0 or an empty
            // inning name.
            auto inning = ChampionshipInningOptionTBL::GetData(rule.inningTID);
            auto entry = ChampionshipEntryOptionTBL::GetData(rule.entryTID);
            ShowDesc(Texts::helpOfficialCups,
                     GetStringFormat(Texts::howOfficialCupsGo, rule.officialName,
                                     Championship::Utility::GetRoundOf(entry ? entry->maxRound : 0),
                                     inning ? GetString(inning->inningStringID) : ""));
    }
}

void ChampionshipOfficialHelpBoxUI::ShowBody(const Ref<SceneObject>& body) {
    for (auto& other : {go_Desc, go_TimeTable, go_RoundTime}) UIUtil::SetActive(other, other == body);
}

void ChampionshipOfficialHelpBoxUI::ShowDesc(int titleID, std::string_view text) {
    ShowBody(go_Desc);
    UIUtil::SetText(label_Title, titleID);
    UIUtil::SetText(label_Desc, text);
}

void ChampionshipOfficialHelpBoxUI::ShowTimeTable() {
    ShowBody(go_TimeTable);
    // Rows turn themselves on in Apply, so those left over from a longer list have to go first.
    for (auto& row : ui_TimeTables) row->SetActive(false);
    rule.state < +ChampState::Tournament ? ShowPhases() : ShowRounds();
}

void ChampionshipOfficialHelpBoxUI::ShowPhases() {
    // Text IDs run parallel to the state numbers, so adding a state gives its name.
    constexpr int names = Texts::ends;  // of the first state; the others follow
    // Five dates bound four phases, each inner date ending one and beginning the next: the first
    // runs from joinStart to tryoutStart, the last from tournamentStart to tournamentEnd.
    const DateTime begins[] = {rule.joinStart, rule.tryoutStart, rule.tryoutEnd, rule.tournamentStart,
                               rule.tournamentEnd};
    for (size_t i = 0; i + 1 < std::size(begins) && i < ui_TimeTables.size(); ++i) {
        const int state = +ChampState::Wait + int(i);
        ui_TimeTables[i]->Apply(GetString(names + state), begins[i], begins[i + 1], state == rule.state);
    }
}

void ChampionshipOfficialHelpBoxUI::ShowRounds() {
    using namespace Championship;
    auto entry = ChampionshipEntryOptionTBL::GetData(rule.entryTID);
    // A missing entry gives 0, so the loop does not run and entry is not read through null inside
    // it. With a maxRound of 6, 6 dates and 5 rows, 5 rounds are shown.
    const int shown = std::min({entry ? entry->maxRound : 0, rounds.Count(), int(ui_TimeTables.size())});
    const int current = RoundOfNow(rounds);
    for (int round = 1; round <= shown; ++round) {
        // The last round has no successor; zero ticks here make the tournament's end its own.
        const DateTime next = rounds.Get(round + 1);
        ui_TimeTables[size_t(round - 1)]->Apply(
            Utility::GetRoundName(Utility::GetCurrRoundof(round, entry->maxRound),
                                  Utility::GetRoundOf(entry->maxRound) >= Constants::DIVISION_ROUNDOF),
            rounds.Get(round), next.ticks ? next : rule.tournamentEnd, round == current);
    }
}

void ChampionshipOfficialHelpBoxUI::TimeTableUI::Apply(const std::string& name, DateTime start, DateTime end,
                                                       bool isNow) {
    // 2024 is shown as 24.
    constexpr int century = 100;
    SetActive(true);
    UIUtil::SetActive(go_Now, isNow);
    UIUtil::SetText(label_State, name);
    for (auto& [label, date] : {std::pair(label_Start, start), std::pair(label_End, end)})
        UIUtil::SetText(label, Texts::dateAndTime, date.year() % century, date.month(), date.day(), date.hour(),
                        date.minute());
}

void ChampionshipOfficialHelpBoxUI::ShowRoundTime() {
    auto inning = ChampionshipInningOptionTBL::GetData(rule.inningTID);
    if (!inning) return;
    ShowBody(go_RoundTime);
    UIUtil::SetText(label_RoundTimeTitle, Texts::roundLastsMinutes, inning->intervalTime);
    // The title and the last label both take intervalTime; the two labels between share one text
    // that counts back from the end, each with its own minutes.
    UIUtil::SetText(label_RoundTimes[0], Texts::atStart);
    UIUtil::SetText(label_RoundTimes[1], Texts::minutesBeforeEnd, inning->singlePlayTime);
    UIUtil::SetText(label_RoundTimes[2], Texts::minutesBeforeEnd, inning->shutdownTime);
    UIUtil::SetText(label_RoundTimes[3], Texts::afterMinutes, inning->intervalTime);
}
