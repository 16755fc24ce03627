#include "modes/quickmatch/room/QuickMatchUserScene.h"

#include "cards/Roster.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "modes/quickmatch/room/Invitations.h"
#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "texts/QuickMatch.h"
#include "ui/boxes/MessageBoxUI.h"

static bool& isMatchingSearch() { return DataCenter::QuickMatchManagerX::Get().prepareInfo.isMatchingSearch; }

SUB_SCENE(vsUser, QuickMatchUserScene)

void QuickMatchUserScene::Enter() {
    QuickMatchRoomScene::Enter();
    subSceneUI->onClickMatching = [this](bool stops) { OnClickMatching(stops); };
    subSceneUI->onExpireMatchingTime = [this] { OnClickMatching(true); };
}

void QuickMatchUserScene::Exit() {
    if (isMatchingSearch()) Net::GProtocol::OnSend_R_QUICKMATCH_RANDOM_Q_CANCEL();
    QuickMatchRoomScene::Exit();
}

void QuickMatchUserScene::OnLostRoom() {
    QuickMatchRoomScene::OnLostRoom();
    MessageBoxUI::Open(MsgType::Ok, Texts::noOpponentFound);
}

void QuickMatchUserScene::OnClickMatching(bool stops) {
    if (stops) return void(Net::GProtocol::OnSend_R_QUICKMATCH_RANDOM_Q_CANCEL());
    const QuickMatch::MatchInfo& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    const QuickMatch::Team& mine = match.myTeam;
    QuickMatch::DeclineInvitation();
    Net::GProtocol::OnSend_R_QUICKMATCH_RANDOM_Q_JOIN(mine.quickTeamTID, match.playtypeTID, mine.uniformTID,
                                                      mine.roster->GetMainRosterPlayers(), mine.starter);
}

void QuickMatchUserScene::OnSearch(bool isSearching) {
    using enum QuickMatchCommonDefineData;
    isMatchingSearch() = isSearching;
    Redraw();
    if (isSearching) subSceneUI->OnMatchingSearchStart(QuickMatchCommonDefineTBL::GetData(FRIENDLY_INVITE_DELAY_TIME));
}
