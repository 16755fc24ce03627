// A game of the day with the lineups that its clubs usually have, for the gallery.
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/play/TodayMatchLineupPopupUI.h"
#include "modes/today/play/TodayMatchPlayPopupUI.h"
#include "modes/today/play/TodayModeMatch.h"
#include "modes/today/play/TodayModeMatchResultSceneUI.h"
#include "ui/gallery/ClubGallery.h"

namespace {
// Both dictionaries store the made-up game under this key, and the exhibits find it again by it.
constexpr const char* exhibitedKey = "20260512-1";

// Gives a club its number, rank and averages; the roster stays at its default here.
Today::TeamDetailInfo MakeUpClub(int teamTID, int rank, float AVG, float ERA) {
    return {.teamTID = teamTID, .rank = rank, .AVG = AVG, .ERA = ERA};
}

// Writes into the live data that the real screens read. Assigning through dic[...] replaces an
// earlier entry, so an exhibit shown twice starts from the same game again.
void MakeUpTodaysGame() {
    auto& live = DataCenter::Inst::todayMgr->live;
    const int away = TodayModeUtility::GetTeamTIDByTeamGroupTID(3),
              home = TodayModeUtility::GetTeamTIDByTeamGroupTID(7);
    live.matchMgr.dic[exhibitedKey] = {.gameKey = exhibitedKey,
                                       .matchNumber = 1,
                                       .away = {.teamTID = away},
                                       .home = {.teamTID = home},
                                       .matchDate = DateTime::Of(2026, 5, 12)};
    // The play popup needs this entry as well as the one in matchMgr and closes if either is
    // absent; the lineup popup reads this one alone.
    live.matchDetailInfoMgr.dic[exhibitedKey] = {exhibitedKey, 1, MakeUpClub(away, 4, 0.271f, 3.92f),
                                                 MakeUpClub(home, 1, 0.288f, 3.05f)};
    // Has to follow the assignment above, since it gets nothing but the key and must find the
    // stored detail by it.
    TodayModeUtility::VerifyLiveLineup(exhibitedKey);
}

// Initialising the array is what registers the three exhibits. The game is made up inside the
// lambdas, when an exhibit is shown, and not during static initialisation, when the DataCenter may
// not exist yet.
const bool showsTodaysGame[] = {ClubGallery::Add("TodayPlay",
                                                 [](auto&) {
                                                     MakeUpTodaysGame();
                                                     TodayMatchPlayPopupUI::Open(exhibitedKey, {});
                                                 }),
                                ClubGallery::Add("TodayLineups",
                                                 [](auto&) {
                                                     MakeUpTodaysGame();
                                                     TodayMatchLineupPopupUI::Open(exhibitedKey);
                                                 }),
                                ClubGallery::Add("TodayResult", [](auto& stage) {
                                    MakeUpTodaysGame();
                                    auto& live = DataCenter::Inst::todayMgr->live;
                                    // Plays the whole game at once and, when that succeeds, leaves
                                    // it in matchDataMgr, which the result scene reads next; hence
                                    // this order.
                                    TodayModeUtility::OnStartSimulation(*live.matchDetailInfoMgr.Get(exhibitedKey));
                                    UIBase::MakeUI<TodayModeMatchResultSceneUI>(
                                        stage, UIResc("TodayMode", "TodayModeMatchResultSceneUI"))
                                        ->Apply(*live.matchDataMgr);
                                })};
}  // namespace
