#include "club/season/SeasonUtility.h"

#include "cards/utility/TextUtility.h"
#include "club/season/MyClubBriefSeasonInfo.h"

std::string MyClub::Utility::GetSeriesName(int seriesType) {
    using enum Season::SeriesType;
    auto stringOf = [](Season::SeriesType type) {
        switch (type) {
            case PennantRace:
            case PennantResult: return 900901;
            case PostSeason_C: return 900903;
            case PostSeason_B: return 900904;
            case PostSeason_A: return 900905;
            case PostSeason_S: return 900906;
            case SeriesResult: return 900902;
            default: return 0;
        }
    };
    int stringID = stringOf(Season::SeriesType(seriesType));
    return stringID ? Manage::Utility::GetString(stringID) : "";
}
