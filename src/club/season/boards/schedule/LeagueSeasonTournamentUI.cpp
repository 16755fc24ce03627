#include "club/season/boards/schedule/LeagueSeasonTournamentUI.h"

#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Practice.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonTournamentItemUI)
RECORD(LeagueSeasonTournamentUI::TeamUI)
COMPONENT(LeagueSeasonTournamentUI)

void LeagueSeasonTournamentItemUI::Apply(SeriesType series, SeriesType playSeries, Side left, Side right) {
    auto wins = [](Side side, Side other) {
        return Format(side.wins > other.wins ? "<colorid=#11>{0}</colorid>" : "{0}", side.wins);
    };
    seriesType = series;
    UIUtil::SetText(text_Name, MyClub::Utility::GetSeriesName(+series));
    if (series == playSeries)
        UIUtil::SetText(text_Desc, Texts::playingNow);
    else
        UIUtil::SetText(text_Desc, series < playSeries ? wins(left, right) + "-" + wins(right, left) : "");
    UIUtil::SetButtonEnabled(button, series <= playSeries);
    go_Current->SetActive(series == playSeries);
    go_LeftOn->SetActive(left.isOn);
    go_RightOn->SetActive(right.isOn);
    SetSelect(false);
}

void LeagueSeasonTournamentItemUI::OnClickItems() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onItemClick(seriesType);
}

void LeagueSeasonTournamentUI::Apply(MyClub::Season::ScheduleManager& league) {
    using MyClub::Season::SeriesType;
    auto seriesOf = [](size_t item) { return SeriesType(+SeriesType::PostSeason_C + int(item)); };
    std::vector<int> loseTeams;
    for (size_t i = 0; i < uiItems.size(); ++i)
        loseTeams.push_back(league.postSeason.GetTeamIDByResult(seriesOf(i), 1, false));
    auto isOut = [&](int teamTID) { return std::ranges::count(loseTeams, teamTID) > 0; };

    for (int seedNo = int(uiTeams.size()); auto& slot : uiTeams) {
        auto team = league.teamMgr.FindTeamBySeedNo(seedNo--);
        slot.unit_Team->SetActive(bool(team));
        if (team) slot.unit_Team->Apply(team->teamTID);
        slot.go_MyTeam->SetActive(team && team->isUserTeam);
        slot.go_Out->SetActive(team && isOut(team->teamTID));
    }

    for (size_t i = 0; i < uiItems.size(); ++i) {
        SeriesType series = seriesOf(i), now = league.seriesType();
        LeagueSeasonTournamentItemUI::Side left{0, series == now}, right = left;
        if (auto known = league.postSeason.FindScheduleByMatchNo(series, 1)) {
            left.wins = known->secondTeam.gamePoint();
            right.wins = known->firstTeam.gamePoint();
            if (series < now) {
                left.isOn = !isOut(known->secondTeam.teamID);
                right.isOn = !isOut(known->firstTeam.teamID);
            }
        }
        uiItems[i]->onItemClick = Bind(this, [this](SeriesType chosen) { onItemSelect(chosen); });
        uiItems[i]->Apply(series, now, left, right);
    }
}

void LeagueSeasonTournamentUI::SetSelectItem(MyClub::Season::SeriesType series) {
    for (auto& item : uiItems) item->SetSelect(item->seriesType == series);
}
