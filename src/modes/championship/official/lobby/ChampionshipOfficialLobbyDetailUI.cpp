/*
 * Fills the panel about one official championship: its times, its entrants, how the player stands
 * in it and which button he gets. Apply stores the room first, because the steps after it read the
 * member and not a parameter. The player's own figures come from the ChampionshipManager's
 * userInfo, and the room's state decides whether they are told as tryouts or as tournament. The
 * click handlers play a sound and hand the wish on to the owner's callbacks.
 */
#include "modes/championship/official/lobby/ChampionshipOfficialLobbyDetailUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/Entrants.h"
#include "modes/championship/scene/LastCup.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialLobbyDetailUI)

using Championship::RoomState;

namespace {
// Of RoomInfo::timeTables
enum Moment { TryoutBegins, TryoutEnds, TournamentBegins, TournamentEnds };

// The text gets eight numbers: month, day, hour and minute of the beginning, then the same of the
// end. Its placeholders must keep to this order.
void ShowSpan(const Ref<Text>& label, DateTime begins, DateTime ends) {
    UIUtil::SetText(label, Texts::daysOfTryouts, begins.month(), begins.day(), begins.hour(), begins.minute(),
                    ends.month(), ends.day(), ends.hour(), ends.minute());
}

// The tryouts last until their reward is over, so his tryout record stays in view during
// TryoutBlock and TryoutReward too.
bool isTryout(RoomState state) {
    return state == RoomState::TryoutPlay || state == RoomState::TryoutBlock || state == RoomState::TryoutReward;
}
}  // namespace

void ChampionshipOfficialLobbyDetailUI::Apply(const Shared<Championship::RoomInfo>& room) {
    roomInfo = room;
    ApplyTimeInfo();
    ApplyRoomInfo();
    ApplyUserInfo();
    RefreshButtonState();
}

void ChampionshipOfficialLobbyDetailUI::ApplyTimeInfo() {
    // While the cup recruits, only its number of rounds is told. In the other states all four
    // moments of timeTables are read.
    const bool isKnown = roomInfo->roomState != RoomState::Recruit;
    UIUtil::SetActive(text_HowLong, !isKnown);
    UIUtil::SetActive(go_TimeValueGroup, isKnown);
    if (!isKnown) return UIUtil::SetText(text_HowLong, Texts::howLongCupTakes, roomInfo->totalRoundNo);
    const auto& dates = roomInfo->timeTables;
    ShowSpan(label_PreliminaryTime, dates.Get(TryoutBegins), dates.Get(TryoutEnds));
    ShowSpan(label_TournamentTime, dates.Get(TournamentBegins), dates.Get(TournamentEnds));
}

void ChampionshipOfficialLobbyDetailUI::ApplyRoomInfo() {
    UIUtil::SetText(label_MemberCount, Championship::EntrantsOf(roomInfo->tryout));
    if (roomInfo->roomState == RoomState::Recruit)
        UIUtil::SetText(label_StartRoundOf, "–");
    else
        UIUtil::SetText(label_StartRoundOf, Texts::playsRoundOf, roomInfo->totalRoundOf);
}

void ChampionshipOfficialLobbyDetailUI::ApplyUserInfo() {
    const RoomState state = roomInfo->roomState;
    // The userInfo is read even if he hasn't joined, so the manager must hold one whenever a room
    // is applied.
    const bool isIn = roomInfo->isJoinRoom, hasPlayed = ChampionshipManager::Inst().userInfo->gameCount() > 0;
    const bool isInTryout = isIn && isTryout(state);
    // At most one of the three groups below is shown. Someone who has joined and is in TryoutPlay
    // with 0 games sees the empty preliminary group, after his first game the one with values, and
    // after the tryouts the tournament group. In the state None he sees none of them.
    const bool isInTournament = isIn && !isInTryout && state != RoomState::Recruit && state != RoomState::None;
    UIUtil::SetActive(go_UserEmptyGroup, !isIn);
    UIUtil::SetText(text_LastCup, Championship::LastCup());
    UIUtil::SetActive(go_PreliminaryEmptyGroup, isIn && (state == RoomState::Recruit || (isInTryout && !hasPlayed)));
    UIUtil::SetActive(go_PreliminaryValueGroup, isInTryout && hasPlayed);
    UIUtil::SetActive(go_TournamentGroup, isInTournament);
    if (isInTryout) ApplyTryout();
    if (isInTournament) ApplyTournament();
}

void ChampionshipOfficialLobbyDetailUI::ApplyTryout() {
    const Championship::User& user = *ChampionshipManager::Inst().userInfo;
    UIUtil::SetText(label_PreliminaryRank, Texts::rankInTryouts, user.tryoutRank);
    UIUtil::SetText(label_PreliminaryRecord, user.gameCount() == 1 ? Texts::tryoutRecordOfOne : Texts::tryoutRecord,
                    user.gameCount(), user.winCount, user.drawCount, user.loseCount, user.tryoutPoint);
}

void ChampionshipOfficialLobbyDetailUI::ApplyTournament() {
    using namespace Championship::Utility;
    const Championship::User& user = *ChampionshipManager::Inst().userInfo;
    const int now = roomInfo->roundNo, last = roomInfo->totalRoundNo;
    // The winner of the final and its loser may both still stand in the last round when it ends,
    // so the end of the match has to be asked for as well.
    const bool isFinalOver = now == last && user.roundNo == last && user.isMatchEnd;
    if (user.roundNo > last || isFinalOver)
        return UIUtil::SetText(label_TournamentUserRound, GetRankName(user.roundNo, last, roomInfo->isDivision()));
    auto tell = [&](int stringID, int roundNo) {
        UIUtil::SetText(label_TournamentUserRound, stringID,
                        GetRoundName(GetCurrRoundof(roundNo, last), roomInfo->isDivision()));
    };
    // With 4 rounds in all and round 2 being played: a user in round 3 is through to it, one in
    // round 1 missed round 2, one in round 2 whose match is over missed round 3, and otherwise he
    // is playing round 2. The end of the final returned above, so roundNo + 1 doesn't go past the
    // last round.
    if (user.roundNo > now) return tell(Texts::throughTo, user.roundNo);
    if (user.roundNo < now || user.isMatchEnd) return tell(Texts::missedTheRound, user.roundNo + 1);
    tell(Texts::playingRound, user.roundNo);
}

// Just one button is seen: Join or Lineup while the cup waits, Enter afterwards. Join is greyed
// out for someone who is already in a cup, and Enter for someone who isn't in this one.
void ChampionshipOfficialLobbyDetailUI::RefreshButtonState() {
    const bool isIn = roomInfo->isJoinRoom, isWaiting = roomInfo->isWaiting();
    UIUtil::SetActive(button_Join, isWaiting && !isIn);
    UIUtil::SetActive(button_Lineup, isWaiting && isIn);
    UIUtil::SetActive(button_Enter, !isWaiting);
    UIUtil::SetButtonEnabled(button_Join, !ChampionshipManager::Inst().isJoinRoom());
    UIUtil::SetButtonEnabled(button_Enter, isIn);
}

void ChampionshipOfficialLobbyDetailUI::OnClickJoinRoom() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // The tryout's UID serves as the ID of the whole official championship, here as in the list
    // and in joinInfo.
    onJoinRoom(roomInfo->tryout.UID);
}
void ChampionshipOfficialLobbyDetailUI::OnClickEnterRoom() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onEnterRoom(roomInfo->tryout.UID);
}
void ChampionshipOfficialLobbyDetailUI::OnClickLineupManage() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onLineup();
}
