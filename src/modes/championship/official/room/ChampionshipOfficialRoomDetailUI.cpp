#include "modes/championship/official/room/ChampionshipOfficialRoomDetailUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/Entrants.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomInfoUI.h"
#include "modes/championship/official/ChampionshipWinnerRewardUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialRoomDetailUI)

using Championship::ChampState;
using Championship::MatchState;
using Championship::RoomState;

namespace {
int StandingOf(const Shared<Championship::RoundMatch>& match, int seedNo) {
    constexpr int won = 951122, isOut = 951123, waits = 951124, plays = 951125;
    if (!match) return isOut;
    if (match->matchState == MatchState::Wait) return waits;
    if (match->matchState == MatchState::Playing) return plays;
    return match->winSeedNo == seedNo ? won : isOut;
}

// How he can begin his match now.
int PlayTimeOf(RoomState state) {
    constexpr int together = 951126, alone = 951127, closed = 951128, isOver = 951150;
    switch (state) {
        case RoomState::PlayReady: return together;
        case RoomState::PlaySingle: return alone;
        case RoomState::Reward: return isOver;
        default: return closed;
    }
}
}  // namespace

void ChampionshipOfficialRoomDetailUI::Apply(const Shared<Championship::RoomInfo>& room, const Championship::User& user,
                                             const Shared<Championship::RoundMatch>& userMatch) {
    const bool isTournament = room->champState == ChampState::Tournament || room->champState == ChampState::Reward;
    ui_RoomInfo->Apply(room);
    UIUtil::SetText(label_MemberCount, Championship::EntrantsOf(room->tryout));
    UIUtil::SetActive(rt_Tryout, !isTournament);
    UIUtil::SetActive(rt_Tournament, isTournament);
    isTournament ? ApplyTournament(*room, user, userMatch) : ApplyTryout(*room, user);
    ui_Reward->Apply(room->rewards);
}

// How far he is from the last place that goes on, once there are as many as go on.
void ChampionshipOfficialRoomDetailUI::ApplyTryout(const Championship::RoomInfo& room, const Championship::User& user) {
    constexpr int people = 951094, rank = 951097, lastPlace = 951132, unranked = 951017;
    constexpr int ahead = 951119, short_ = 951120, level = 951121, isOpen = 951153;
    UIUtil::SetText(label_TotalRoundOf, people, room.totalRoundOf);
    if (user.gameCount() > 0)
        UIUtil::SetText(label_UserRank, rank, user.tryoutRank);
    else
        UIUtil::SetText(label_UserRank, unranked);
    const bool isKnown = user.gameCount() > 0 && room.tryout.totalPlayUserCount >= room.totalRoundOf;
    UIUtil::SetActive(label_BaseRank, isKnown);
    if (!isKnown) return UIUtil::SetText(label_UserPoint, isOpen);
    const int missing = user.tryoutPointDiff;
    UIUtil::SetText(label_BaseRank, lastPlace, missing ? room.totalRoundOf : user.tryoutRank);
    if (missing)
        UIUtil::SetText(label_UserPoint, missing < 0 ? ahead : short_, std::abs(missing));
    else
        UIUtil::SetText(label_UserPoint, level);
}

void ChampionshipOfficialRoomDetailUI::ApplyTournament(const Championship::RoomInfo& room,
                                                       const Championship::User& user,
                                                       const Shared<Championship::RoundMatch>& userMatch) {
    using namespace Championship::Utility;
    const int roundOf = GetCurrRoundof(std::min(user.roundNo, room.roundNo), room.totalRoundNo);
    const bool isOver = room.roomState == RoomState::Reward;
    const bool isOn = isOver || (user.roundNo == room.roundNo && userMatch && !userMatch->isMatchEnd());
    UIUtil::SetText(label_CurrRoundOf, GetRoundMatchName(roundOf, room.isDivision()));
    UIUtil::SetText(label_MatchResult, StandingOf(userMatch, user.seedNo));
    UIUtil::SetText(label_PlayTime, PlayTimeOf(isOn ? room.roomState : RoomState::PlayBlock));
}
