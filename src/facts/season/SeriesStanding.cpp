#include "facts/season/SeriesStanding.h"

#include "cards/utility/TextUtility.h"
#include "facts/season/MyClubBriefSeasonInfo.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "texts/LobbyPanels.h"
#include "texts/SeasonFinale.h"

std::string MyClub::Utility::GetSeriesStanding(int seriesType, int round) {
    const auto stage = MyClub::Season::SeriesType(seriesType);
    for (auto& row : SeasonPostSeasonTBL::GetDatas(SeasonPostSeasonTBL::plainCase)) {
        if (row.seriesType != stage) continue;
        const int mostGames = 2 * row.victoryPoint - 1;
        auto series = scheduleMgr().seriesType() == stage && scheduleMgr().roundNumber() == round
                          ? scheduleMgr().postSeason.FindScheduleByUserMatch(stage)
                          : nullptr;
        if (!series) return Manage::Utility::GetStringFormat(Texts::gameOfSeries, mostGames, round);
        const bool isFirst = series->firstTeam.isUserTeam;
        const auto &own = isFirst ? series->firstTeam : series->secondTeam,
                   &opponent = isFirst ? series->secondTeam : series->firstTeam;
        const bool isAnyAhead = own.bonusPoint + opponent.bonusPoint > 0;
        return Manage::Utility::GetStringFormat(isAnyAhead ? Texts::scoreOfSeriesWithStart : Texts::scoreOfSeries,
                                                mostGames, own.gamePoint(), opponent.gamePoint(), own.bonusPoint,
                                                opponent.bonusPoint);
    }
    return "";
}

std::string MyClub::Utility::GetLastPlace(const Net::MyClubBriefSeasonInfo& season) {
    constexpr int runnersUpsPlace = 2;
    const int place = season.isCreate() ? 0 : season.leagueRound;
    if (!place) return "";
    if (place > runnersUpsPlace) return Manage::Utility::GetStringFormat(Texts::placeInSeries, place);
    return Manage::Utility::GetString(place == championsPlace ? Texts::champions : Texts::runnersUp);
}
