#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/team/TeamManageLineupScene.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Club.h"
#include "protocol/club/Lineup.h"
#include "protocol/packets/LineupPackets.h"
#include "texts/TeamManage.h"
#include "texts/TranslatedString.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"

// What the player is told of the service's answer to a change of his lineup.
namespace {
void TellLoss(int text, const Net::LostDecks& lost) {
    using namespace Manage::Utility;
    const std::string names = lost.names.empty() ? GetString(Texts::oneOfYourTeamDecks) : lost.names;
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(text, names));
}

// The service has made a change that the game couldn't follow.
void RestartAfterMismatch(const Net::Result& result) {
    const auto mismatch = Net::LineupMismatch(result.client());
    SystemMessageBoxUI::Open(mismatch == Net::LineupMismatch::SwapFailed    ? Texts::swapNotFollowed
                             : mismatch == Net::LineupMismatch::CardMissing ? Texts::cardMissingInLineup
                                                                            : Texts::lineupNotAsItShouldBe,
                             [] { AppScene::Load(SceneType::LogoScene, true); });
}

void ReloadAfterMismatch(const Net::Result& result) {
    MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(Texts::playersNotChanged, result.client()));
    Net::GProtocol::OnSend_R_MYCLUB_INFO();
}

Net::Result OnSwapAnswer(PacketRead& packet, Net::Result (*read)(PacketRead&, Net::LostDecks&),
                         void (*onMismatch)(const Net::Result&)) {
    Net::LostDecks lost;
    auto result = read(packet, lost);
    LineupChangeUI::Close(result.isOK());
    if (lost.isAny) TellLoss(Texts::deckTakenOff, lost);
    if (result.isClientOK()) return MyClubSceneProtocol::OrTellFailure(result);
    onMismatch(result);
    return result;
}
}  // namespace

RECEIVE(A_MYCLUB_LINEUP_SWAP) {
    return OnSwapAnswer(packet, Net::GProtocol::OnRecv_A_MYCLUB_LINEUP_SWAP, RestartAfterMismatch);
}

RECEIVE(A_MYCLUB_POSITION_SWAP) {
    return OnSwapAnswer(packet, Net::GProtocol::OnRecv_A_MYCLUB_POSITION_SWAP, ReloadAfterMismatch);
}

RECEIVE(A_MYCLUB_LINEUP_REGIST_FROM_INVEN) {
    return OnSwapAnswer(packet, Net::GProtocol::OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_INVEN, ReloadAfterMismatch);
}

RECEIVE(A_MYCLUB_LINEUP_REGIST_FROM_FARM) {
    return OnSwapAnswer(packet, Net::GProtocol::OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_FARM, ReloadAfterMismatch);
}

// A new starter changes the turns of others, too. Only who has the best players chosen is told of them.
RECEIVE(A_MYCLUB_LINEUP_AUTOSETTING) {
    using Net::GProtocol::OnRecv_A_MYCLUB_LINEUP_AUTOSETTING;
    if (!TeamManageLineupScene::TakeAutoLineup())
        return OnSwapAnswer(packet, OnRecv_A_MYCLUB_LINEUP_AUTOSETTING, ReloadAfterMismatch);
    Net::LostDecks lost;
    auto result = OnRecv_A_MYCLUB_LINEUP_AUTOSETTING(packet, lost);
    LineupChangeUI::Close(result.isOK());
    if (!result.isOK()) return MyClubSceneProtocol::OrTellFailure(result);
    if (lost.isAny)
        TellLoss(Texts::bestPlayersButDeckLost, lost);
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::bestPlayersInLineup);
    return result;
}
