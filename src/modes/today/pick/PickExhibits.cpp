// The player of the day in all its states, for the gallery.
#include "account/UserInfo.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/lobby/Today1PickLobbySceneUI.h"
#include "modes/today/pick/lobby/Today1PickRuleUI.h"
#include "modes/today/pick/players/Today1PickPlayerDetailUI.h"
#include "modes/today/pick/players/Today1PickPlayerSelectUI.h"
#include "modes/today/pick/week/Today1PickRankUI.h"
#include "modes/today/pick/week/Today1PickWeeklyResultUI.h"
#include "runtime/base/Random.h"
#include "ui/gallery/ClubGallery.h"

namespace Today {
namespace {
constexpr int ownUser = 1, ownPlace = 6;
constexpr const char* believers[] = {"Ainsley",        "Brannock", "Castellane", "Dray",
                                     "Everhart Field", "Marlow",   "Garrity"};

void MakeUpPlayers(DataCenter::TodayModeManager& today) {
    constexpr int clubs = 10, playersOfAClub = 10;
    Random chance(12, "gallery");
    today.common = {};
    for (auto& usual : TodayModeLivePredictTeamLineUpTBL::GetDatas()) {
        auto card = PlayerTBL::GetData(usual.cardTID);
        if (!card || today.common.dicLastDay.size() == clubs * playersOfAClub) continue;
        const int hits = chance.Int(0, 4), runs = chance.Int(0, 3);
        today.common.Add({.playerTID = card->playerTID,
                          .cardTID = card->cardTID,
                          .point = hits * 10 + runs * 20,
                          .pickCount = chance.Int(0, 6)});
        auto& player = today.common.dicLastDay[card->cardTID];
        player.yBatterRecord = {.turn = 3, .pa = 5, .ab = 4, .rbi = runs, .run = runs, .h1 = hits, .bb = 1};
        player.yPitcherRecord = {
            .pos = 1, .start = 1, .wls = "W", .inn = "6", .inn2 = 18, .hit = 5, .r = runs, .kk = 7};
    }
    today.pick.totalPickCount = 140;
    today.common.SetRecommendList();
}

// The week around a Thursday, as it stands in that state.
DataCenter::TodayModeManager& MakeUpWeek(LiveMatchStatus state, bool isPicked) {
    constexpr int timeLeft = 3 * 3600 + 40 * 60, weekNo = 20, days = 7, thursday = 3;
    auto& today = *DataCenter::Inst::todayMgr;
    const DateTime monday = DateTime::Of(2026, 5, 11);
    today.state = {.seasonStatus = SeasonStatus::Start,
                   .serverTime = monday + TimeSpan::Of(thursday * 24 + 15, 0, 0),
                   .currentWeekNo = weekNo,
                   .currState = state};
    today.state.remainTimer.Active(timeLeft);
    MakeUpPlayers(today);
    for (int day = 0; day < days; ++day) {
        auto pick = today.common.recommendList[size_t(day)];
        if (day == 1 || day > thursday || (day == thursday && !isPicked)) pick = {};
        pick.pickDate = monday + TimeSpan::FromDays(day);
        pick.isMatchProgress = day > 0;
        if (!day) pick.cardTID = pick.point = 0;
        today.common.choiceList.push_back(pick);
    }
    UserInfo::Inst().account.accountID = ownUser;
    today.pick.userPoint = 95;
    today.pick.userRank = ownPlace;
    return today;
}

void ShowRanking(const Ref<SceneObject>&) {
    Today1PickRankUI::Users users;
    for (int place = 1; auto* name : believers) {
        users.push_back({place == ownPlace ? ownUser : 100 + place, place % 6, place, 210 - place * 19, name});
        ++place;
    }
    MakeUpWeek(LiveMatchStatus::Predictable, true);
    Today1PickRankUI::Open(0, users);
}

template <LiveMatchStatus state, bool isPicked>
void ShowWeek(const Ref<SceneObject>& stage) {
    constexpr int lobby = 14002;
    MakeUpWeek(state, isPicked);
    auto screen = UIBase::MakeUI<Today1PickLobbySceneUI>(stage, UIResc(lobby));
    screen->SetComplete(true, true);
    screen->Apply();
}

void ShowResult(const Ref<SceneObject>&) {
    auto& today = MakeUpWeek(LiveMatchStatus::Predictable, true);
    today.pick.weeklyResults = {{today.common.choiceList, 20, 3, 2, 30}, {{}, 21, 0, 0, 0}};
    Today1PickWeeklyResultUI::Open();
}

const bool showsPicks[] = {ClubGallery::Add("PickOpen", ShowWeek<LiveMatchStatus::Predictable, false>),
                           ClubGallery::Add("PickTaken", ShowWeek<LiveMatchStatus::Predictable, true>),
                           ClubGallery::Add("PickGamesOn", ShowWeek<LiveMatchStatus::MatchProgress, false>),
                           ClubGallery::Add("PickCounting", ShowWeek<LiveMatchStatus::Settlement, false>),
                           ClubGallery::Add("PickRules", [](auto&) { Today1PickRuleUI::Open(); }),
                           ClubGallery::Add("PickPlayers",
                                            [](auto&) {
                                                MakeUpWeek(LiveMatchStatus::Predictable, false);
                                                Today1PickPlayerSelectUI::Open({});
                                            }),
                           ClubGallery::Add("PickDetail",
                                            [](auto&) {
                                                auto& today = MakeUpWeek(LiveMatchStatus::Predictable, false);
                                                Today1PickPlayerDetailUI::Open(today.common.recommendList[0].playerTID);
                                            }),
                           ClubGallery::Add("PickRanking", ShowRanking),
                           ClubGallery::Add("PickWeekOver", ShowResult)};
}  // namespace
}  // namespace Today
