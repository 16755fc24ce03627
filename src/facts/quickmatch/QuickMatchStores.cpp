#include "facts/quickmatch/QuickMatchStores.h"

#include "cards/records/RecordUtility.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "runtime/base/Random.h"

namespace QuickMatch {
namespace {
// Only values above 0 count.
template <class Value, class Better = std::greater<>>
Statistic::Best BestOf(const std::vector<Statistic::Data>& teams, Value valueOf, Better isBetter = {}) {
    Statistic::Best best;
    for (auto& team : teams) {
        const float value = float(valueOf(team));
        if (value > 0 && (best.value == 0 || isBetter(value, best.value))) best = {team.teamTID, value};
    }
    return best;
}

int GamesOf(const Statistic::Data& team) { return team.win + team.draw + team.lose; }
}  // namespace

void TeamListInfo::MakeList() {
    lstWithMyClub = lstWithoutMyClub = QuickMatchTeamTBL::GetListData();
    std::erase_if(lstWithoutMyClub, [](auto& team) { return team->isMyClub; });
}

Row<QuickMatchTeamData> TeamListInfo::GetMyClubData() const {
    for (auto& team : lstWithMyClub)
        if (team->isMyClub) return team;
    return {};
}

Row<QuickMatchTeamData> TeamListInfo::GetRandomTeam() const {
    if (lstWithoutMyClub.empty()) return {};
    return lstWithoutMyClub[size_t(Random::Stream("setup").Int(0, int(lstWithoutMyClub.size())))];
}

Statistic::Best Statistic::GetMostTeam() const { return BestOf(statistics, GamesOf); }

Statistic::Best Statistic::GetBestWinRateTeam() const {
    return BestOf(statistics,
                  [](auto& team) { return team.win ? 100.0f * float(team.win) / float(GamesOf(team)) : 0; });
}

Statistic::Best Statistic::GetBestRecordTeam(UnitEnum::PlayerRecord recType) const {
    using namespace Manage::Record::Utility;
    auto valueOf = [=](const Data& team) {
        return IsBatterRecord(recType) ? GetRecordValue(recType, &team.batterRec)
                                       : GetRecordValue(recType, &team.pitcherRec);
    };
    return recType == UnitEnum::PlayerRecord::P_ERA ? BestOf(statistics, valueOf, std::less())
                                                    : BestOf(statistics, valueOf);
}

Statistic::Best Statistic::GetBest(StatisticType type) const {
    using enum UnitEnum::PlayerRecord;
    switch (type) {
        case StatisticType::Most_Pick: return GetMostTeam();
        case StatisticType::Most_Win_Rate: return GetBestWinRateTeam();
        case StatisticType::Most_Hit: return GetBestRecordTeam(B_HIT);
        case StatisticType::Most_Homerun: return GetBestRecordTeam(B_Homerun);
        case StatisticType::Least_ERA: return GetBestRecordTeam(P_ERA);
        case StatisticType::Most_K: return GetBestRecordTeam(P_PStrikeOut);
    }
    return {};
}

bool Statistic::IsFloat(StatisticType type) {
    using enum StatisticType;
    return type != Most_Pick && type != Most_Hit && type != Most_Homerun && type != Most_K;
}

void MainMenuInfo::Calculate(const Statistic& statistic) {
    const auto most = statistic.GetMostTeam(), winner = statistic.GetBestWinRateTeam();
    const auto pitching = statistic.GetBestRecordTeam(UnitEnum::PlayerRecord::P_ERA);
    *this = {most.teamTID, int(most.value), winner.teamTID, pitching.teamTID, winner.value, pitching.value};
}

void BookmarkInfo::Initialize() {
    const int slots = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::FAVORITE_TEAM_MAX);
    bookmarkTeamTID.assign(size_t(std::max(slots, 0)), 0);
}

size_t BookmarkInfo::SlotOf(int teamTID) const {
    return size_t(std::ranges::find(bookmarkTeamTID, teamTID) - bookmarkTeamTID.begin());
}

bool BookmarkInfo::IsBookmarkID(int teamTID) const { return teamTID > 0 && SlotOf(teamTID) < bookmarkTeamTID.size(); }

bool BookmarkInfo::AddBookmarkID(int teamTID) {
    if (IsBookmarkID(teamTID)) return false;
    SetBookmarkTeamTID(SlotOf(0), teamTID);
    return IsBookmarkID(teamTID);
}

void BookmarkInfo::DelBookmarkID(int teamTID) { SetBookmarkTeamTID(SlotOf(teamTID), 0); }

void BookmarkInfo::SetBookmarkTeamTID(size_t index, int teamTID) {
    if (index < bookmarkTeamTID.size()) bookmarkTeamTID[index] = teamTID;
}
}  // namespace QuickMatch
