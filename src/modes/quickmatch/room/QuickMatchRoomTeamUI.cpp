#include "modes/quickmatch/room/QuickMatchRoomTeamUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchRoomTeamUI)

void QuickMatchRoomTeamUI::Init() {
    uiCommonTeam->Init();
    matchingCount->onExpire = Bind(this, [this] {
        Clear();
        onExpireMatchingTime();
    });
    Clear();
}

void QuickMatchRoomTeamUI::Apply(const DataCenter::QuickMatchManagerX& room, const QuickMatch::Team& team) {
    const bool isFriend = room.matchInfo.playMode == QuickMatch::Mode::vsFriend;
    const bool isOpenSeat = !team.isMyTeam && team.quickTeamTID < 1 && !room.isOpponentFound();
    const bool isReady = team.isHome() ? room.prepareInfo.isHomeReady : room.prepareInfo.isAwayReady;
    if (!room.prepareInfo.isMatchingSearch) Clear();
    if (!isReady) uiCommonTeam->Apply(team, false);
    if (!team.isMyTeam && room.isOpponentFound())
        uiCommonTeam->SetEmptyTexts(Texts::opponentFound, Texts::teamsAreComing);
    else if (!team.isMyTeam)
        uiCommonTeam->SetEmptyTexts(isFriend ? Texts::titleFriendlyMatch : Texts::noOpponentYet,
                                    isFriend ? Texts::inviteAFriendToMatch : Texts::searchForSomebodyToPlay);
    UIUtil::SetActive(button_Matching, isOpenSeat && !isFriend);
    UIUtil::SetActive(button_Invite, isOpenSeat && isFriend);
    OnReady(isReady, team.isMyTeam);
}

void QuickMatchRoomTeamUI::OnReady(bool isReady, bool isMyTeam) {
    UIUtil::SetActive(go_Ready, isReady);
    uiCommonTeam->SetEnableTeamSelect(isMyTeam && !isReady);
    uiCommonTeam->SetEnableLineupChange(isMyTeam && !isReady, !(isMyTeam && isReady));
}

void QuickMatchRoomTeamUI::OnMatchingSearchStart(bool isSearching, int seconds) {
    UIUtil::SetButtonName(button_Matching, isSearching ? Texts::stopSearching : Texts::findOpponent);
    isSearching ? matchingCount->Start(seconds) : matchingCount->Stop();
}

void QuickMatchRoomTeamUI::OnClickMatching() {
    onClickMatching(matchingCount->isRunning());
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchRoomTeamUI::OnClickInvite() {
    onClickInvite();
    AppSound::PlayUISound(UIEffectSound::Select);
}
