#include "club/season/autoplay/SeasonRun.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/SeriesStanding.h"
#include "facts/season/awards/TeamStar.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "texts/AutoPlay.h"
#include "ui/boxes/MessageBoxData.h"

namespace MyClub::Season {
using Manage::Utility::GetStringFormat;
using Utility::scheduleMgr;

namespace {
template <class Records>
void TakeAway(const Records& earlier, Records& records) {
    for (auto& record : records)
        for (auto& before : earlier)
            if (before->uniqueID == record->uniqueID)
                std::ranges::transform(record->record, before->record, record->record.begin(), std::minus());
}

TeamRecord CopyOf(const TeamRecord& club) {
    TeamRecord copy;
    club.GatherBatterRecord(copy.batterRecords, true);
    club.GatherPitcherRecord(copy.pitcherRecords, true);
    return copy;
}
}  // namespace

const TeamRecord& SeasonRun::FiguresOf(const Team& club) const {
    return IsPostSeason(stage) ? club.recordInfoPS : club.recordInfo;
}

void SeasonRun::Begin() {
    const auto club = scheduleMgr().userTeam();
    stage = scheduleMgr().seriesType();
    results = Results();
    place = results.gameCount() ? club->ranking() : 0;
    gold = UserInfo::Inst().accountMoney.GetValue(MoneyType::Gold);
    figures = CopyOf(FiguresOf(*club));
}

OtherRecord SeasonRun::Results() const {
    auto& league = scheduleMgr();
    if (!IsPostSeason(stage)) {
        const TeamRankInfo& race = *league.userTeam()->rankInfo;
        return {race.winCount, race.loseCount, race.drawCount};
    }
    const int club = league.userTeamTID();
    auto series = league.postSeason.FindScheduleByUserMatch(stage);
    if (!series) return {};
    return {series->GetTeamWinCount(club), series->GetTeamLoseCount(club), series->GetTeamDrawCount(club)};
}

std::string SeasonRun::StandingNow() const {
    auto& league = scheduleMgr();
    if (IsPostSeason(stage))
        return stage == league.seriesType() ? Utility::GetSeriesStanding(+stage, league.roundNumber()) : "";
    const int now = league.userTeam()->ranking();
    if (!place || place == now) return GetStringFormat(Texts::placeAfterRun, now);
    return GetStringFormat(now < place ? Texts::climbedInRun : Texts::fellInRun, place, now);
}

void SeasonRun::Tell(MessageBoxData& box) const {
    if (!scheduleMgr().userTeam()) return;
    const OtherRecord now = Results();
    if (now.gameCount() <= results.gameCount()) return;
    const int wins = now.winCount - results.winCount, losses = now.loseCount - results.loseCount,
              draws = now.drawCount - results.drawCount;
    box.msg += "\n" + GetStringFormat(draws ? Texts::wonLostDrawnInRun : Texts::wonLostInRun, wins, losses, draws);
    if (const std::string standing = StandingNow(); !standing.empty()) box.msg += "\n" + standing;
    TellOfStar(box);
    const int64_t earned = UserInfo::Inst().accountMoney.GetValue(MoneyType::Gold) - gold;
    if (earned > 0) box.AddMoney(earned, -1, -1);
}

void SeasonRun::TellOfStar(MessageBoxData& box) const {
    const auto club = scheduleMgr().userTeam();
    TeamRecord run = CopyOf(FiguresOf(*club));
    TakeAway(figures.batterRecords, run.batterRecords);
    TakeAway(figures.pitcherRecords, run.pitcherRecords);
    TeamStar star = FindTeamStar(*club, run);
    box.player = std::move(star.player);
    box.playerTitle = Manage::Utility::GetString(Texts::yourStar);
    box.playerDesc = std::move(star.figures);
}
}  // namespace MyClub::Season
