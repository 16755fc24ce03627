// Official championships in all their states, for the gallery.
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/bracket/SampleBracket.h"
#include "modes/championship/official/ChampionshipPreliminaryGuideBoxUI.h"
#include "modes/championship/official/ChampionshipPreliminaryResultBoxUI.h"
#include "modes/championship/official/SampleOfficial.h"
#include "modes/championship/official/lobby/ChampionshipOfficialChampionsBoxUI.h"
#include "modes/championship/official/lobby/ChampionshipOfficialLobbySceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialResultSceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRewardDetailBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomSceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialScheduleBoxUI.h"
#include "runtime/base/Clock.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/pictures/IconUtility.h"

namespace Championship {
namespace {
// IDs, not numbers of teams: clubs goes into rosterTID, the other two into entryTID.
constexpr int clubs = 2, upTo8 = 2, upTo64 = 4;

// Callers that need just the item's ID ask for a count of 1 and set the amount themselves.
ItemUnit Gold(int count) { return {Manage::Utility::GetMoneyItemTID(MoneyType::Gold), count}; }

// State, entry and rounds are template arguments, so each combination is a plain function of the
// stage that ClubGallery::Add can take without a wrapper.
template <ChampState state, int entryTID, int playedRounds>
void ShowRoom(const Ref<SceneObject>& stage) {
    constexpr int room = 2024;
    // Has to come before Apply, which is given no championship and so relies on the one set up
    // here.
    TakePartInOfficial(state, entryTID, playedRounds);
    UIBase::MakeUI<ChampionshipOfficialRoomSceneUI>(stage, UIResc(room))->Apply(true);
}

template <bool hasCups>
void ShowLobby(const Ref<SceneObject>& stage) {
    constexpr int lobby = 2023;
    auto& championship = TakePartInOfficial(ChampState::Tryout, upTo8, 0);
    // The empty lobby differs just in leaving roomList as it was set up. The other one gets the
    // player's own cup in Tryout and a second one still in Wait.
    if (hasCups) {
        championship.roomList.Add(championship.roomInfo);
        championship.roomList.Add(MakeUpOfficial(13, ChampState::Wait, upTo64, 500));
    }
    UIBase::MakeUI<ChampionshipOfficialLobbySceneUI>(stage, UIResc(lobby))->Apply(true);
}

template <bool isTournament>
void ShowTryoutResult(const Ref<SceneObject>&) {
    // Third place goes on with 6 wins, eleventh stays out with 2; both have 2 losses and 18
    // points.
    TryoutReward result{.isTournament = isTournament, .roomName = "Open Cup 12", .rank = isTournament ? 3 : 11};
    result.rankPoint = 18;
    result.winCount = isTournament ? 6 : 2;
    result.loseCount = 2;
    if (isTournament) result.rewardItem = {Gold(1).itemTID, 200};
    // The box opens by itself and not on the stage, whose parameter is therefore unnamed.
    ChampionshipPreliminaryResultBoxUI::Open(result, {});
}

template <int count>
void ShowChampions(const Ref<SceneObject>&) {
    // count has to stay within the teams made up here, since the result of Get is dereferenced
    // below; the gallery uses 11 and 0.
    const auto teams = MakeUpChampionship(16, 0).userList;
    Net::A_CHAMP_RECORD_OFFICIAL_CHAMPION told;
    for (int i = 0; i < count; ++i) {
        const User& winner = *teams.Get(i);
        // Users and champions go into two lists, joined by accountID.
        told.users.push_back(
            {{winner.accountID, 0, winner.accountName, winner.emblemTID, winner.skinTID, winner.accountExp}});
        // The names count down: i = 0 gives Open Cup 11 and i = 10 gives Open Cup 1, so more than
        // 11 champions would run to 0 and below.
        told.champions.push_back({.accountID = winner.accountID,
                                  .roomName = Format("Open Cup {0}", 11 - i),
                                  .rosterTID = clubs,
                                  .endDate = Clock::Now()});
    }
    ChampionshipOfficialChampionsBoxUI::Open(told);
}

// The calls to Add run as this array is initialised, so nothing else has to make them. What Add
// needs must be ready by then, as the order of such statics across files is not fixed.
const bool showsOfficials[] = {
    ClubGallery::Add("OfficialLobby", ShowLobby<true>),
    ClubGallery::Add("OfficialLobbyEmpty", ShowLobby<false>),
    ClubGallery::Add("OfficialTryout", ShowRoom<ChampState::Tryout, upTo8, 0>),
    ClubGallery::Add("OfficialRound", ShowRoom<ChampState::Tournament, upTo8, 0>),
    ClubGallery::Add("OfficialGroups", ShowRoom<ChampState::Tournament, upTo64, 0>),
    ClubGallery::Add("OfficialSemiFinals", ShowRoom<ChampState::Tournament, upTo8, 1>),
    ClubGallery::Add("OfficialOver", ShowRoom<ChampState::Reward, upTo8, 3>),
    ClubGallery::Add("OfficialResult",
                     [](auto& stage) {
                         constexpr int result = 2026;
                         // Eight teams need three rounds, 8 to 4 to 2 to 1, so three played rounds
                         // go with Reward; OfficialSemiFinals stops after one.
                         auto& championship = TakePartInOfficial(ChampState::Reward, upTo8, 3);
                         UIBase::MakeUI<ChampionshipOfficialResultSceneUI>(stage, UIResc(result))
                             ->Apply({championship.roomInfo, championship.schedule, championship.memberList});
                     }),
    ClubGallery::Add("OfficialBracket",
                     [](auto&) {
                         // Open takes no arguments, so the bracket's championship has to be set up
                         // first.
                         TakePartInOfficial(ChampState::Tournament, upTo64, 1);
                         ChampionshipOfficialScheduleBoxUI::Open();
                     }),
    ClubGallery::Add("OfficialPrizes",
                     [](auto&) {
                         Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD told;
                         // Each rank gets half of the one before, cut to whole numbers: 3000 for
                         // rank 1, then 1500, 750 and 375. Ranks have to begin at 1 or above, as a
                         // shift by a negative count is undefined. Roundof16 itself is left out.
                         for (int rank = +RankType::Winner; rank < +RankType::Roundof16; ++rank)
                             told.rewards.push_back({uint8_t(rank), Gold(1).itemTID, 3000 >> (rank - 1)});
                         ChampionshipOfficialRewardDetailBoxUI::Open(told);
                     }),
    ClubGallery::Add("OfficialThrough", ShowTryoutResult<true>),
    ClubGallery::Add("OfficialNotThrough", ShowTryoutResult<false>),
    ClubGallery::Add("OfficialChampions", ShowChampions<11>),
    ClubGallery::Add("OfficialChampionsNone", ShowChampions<0>)};
}  // namespace
}  // namespace Championship
