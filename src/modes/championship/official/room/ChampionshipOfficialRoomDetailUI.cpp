#include "modes/championship/official/room/ChampionshipOfficialRoomDetailUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/Entrants.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomInfoUI.h"
#include "modes/championship/official/ChampionshipWinnerRewardUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialRoomDetailUI)

using Championship::ChampState;
using Championship::MatchState;
using Championship::RoomState;

namespace {
int StandingOf(const Shared<Championship::RoundMatch>& match, int seedNo) {
    if (!match) return Texts::youreOut;
    if (match->matchState == MatchState::Wait) return Texts::notBegunYet;
    if (match->matchState == MatchState::Playing) return Texts::isRunning;
    return match->winSeedNo == seedNo ? Texts::won : Texts::youreOut;
}

// How he can begin his match now.
int PlayTimeOf(RoomState state) {
    switch (state) {
        case RoomState::PlayReady: return Texts::bothGetReady;
        case RoomState::PlaySingle: return Texts::youCanBeginAlone;
        case RoomState::Reward: return Texts::officialCupOver;
        default: return Texts::noMatchCanBegin;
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
    UIUtil::SetText(label_TotalRoundOf, Texts::entrants, room.totalRoundOf);
    if (user.gameCount() > 0)
        UIUtil::SetText(label_UserRank, Texts::rankInTryouts, user.tryoutRank);
    else
        UIUtil::SetText(label_UserRank, Texts::noPointsYet);
    const bool isKnown = user.gameCount() > 0 && room.tryout.totalPlayUserCount >= room.totalRoundOf;
    UIUtil::SetActive(label_BaseRank, isKnown);
    if (!isKnown) return UIUtil::SetText(label_UserPoint, Texts::tooFewToTell);
    const int missing = user.tryoutPointDiff;
    UIUtil::SetText(label_BaseRank, Texts::lastPlaceThatGoesOn, room.totalRoundOf);
    if (missing)
        UIUtil::SetText(label_UserPoint, missing < 0 ? Texts::pointsAheadOfLast : Texts::pointsShortOfLast,
                        std::abs(missing));
    else
        UIUtil::SetText(label_UserPoint, Texts::levelWithLast);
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
