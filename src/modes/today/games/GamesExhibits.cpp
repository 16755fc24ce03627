// Results that are rare, for the gallery: all is right, and a game was called off.
#include "facts/today/TodayModeUtility.h"
#include "modes/today/games/TodayMatchPredictResultPopupUI.h"
#include "ui/gallery/ClubGallery.h"

namespace {
Today::TodayMatchPredictResult MakeUpResult() {
    constexpr int gems = 2;
    Today::TodayMatchPredictResult result{.itemTID = gems, .itemCount = 20};
    for (int match = 1; match <= 5; ++match) {
        const int away = TodayModeUtility::GetTeamTIDByTeamGroupTID(match * 2 - 1),
                  home = TodayModeUtility::GetTeamTIDByTeamGroupTID(match * 2);
        const bool isCalled = match < 4;
        result.results[match] = {.predictTeamTID = isCalled ? home : 0,
                                 .isPredictHit = isCalled,
                                 .isCancel = match == 5,
                                 .awayTeamTID = away,
                                 .awayScore = 4,
                                 .homeTeamTID = home,
                                 .homeScore = isCalled ? 12 : 4};
    }
    return result;
}

const bool showsAllRight =
    ClubGallery::Add("TodayAllRight", [](auto&) { TodayMatchPredictResultPopupUI::Open(MakeUpResult()); });
}  // namespace
