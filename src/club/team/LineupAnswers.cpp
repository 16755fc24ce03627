#include "cards/teamdeck/LineupChangeSubject.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/team/TeamManageLineupScene.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Club.h"
#include "protocol/club/Lineup.h"
#include "protocol/packets/LineupPackets.h"
#include "texts/TeamManage.h"
#include "texts/TranslatedString.h"
#include "ui/boxes/SystemMessageBoxUI.h"
#include "ui/notification/GameNotiIconUIManager.h"

// What the player sees of the service's answer to a change of his lineup.
namespace {
// The text names the decks that come off, since the new lineup no longer fulfils them.
std::string GiveLineupToDecks(int textOfLoss) {
    TeamDeckManager& decks = BuffManager::Decks();
    const PlayerList lineup = DataCenter::Inst::myClubMgr->roster->GetMainRosterPlayers();
    const std::string loss = decks.TellLosses(textOfLoss, lineup);
    decks.SetTargetPlayers(lineup);
    using namespace Manage::Utility;
    return loss.empty() ? GetStringFormat(textOfLoss, GetString(Texts::oneOfYourTeamDecks)) : loss;
}

void ShowNewLineup() {
    LineupChangeSubject::Inst().NotifyToObservers();
    GameNotiIconUIManager::Refresh();
    LineupChangeUI::Close(true);
    MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageLineup);
    MyClubScene::RefreshSubScene(MyClubSubScene::Type::SeasonMatchMain);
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

Net::Result OnSwapAnswer(PacketRead& packet, Net::Result (*read)(PacketRead&, bool&),
                         void (*onMismatch)(const Net::Result&)) {
    bool isUnequip = false;
    auto result = read(packet, isUnequip);
    if (result.isOK()) {
        const std::string loss = GiveLineupToDecks(Texts::deckTakenOff);
        if (isUnequip) MessageBoxUI::Open(MsgType::Ok, loss);
        ShowNewLineup();
        return result;
    }
    LineupChangeUI::Close(false);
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
    bool isUnequip = false;
    auto result = OnRecv_A_MYCLUB_LINEUP_AUTOSETTING(packet, isUnequip);
    if (!result.isOK()) {
        LineupChangeUI::Close(false);
        return MyClubSceneProtocol::OrTellFailure(result);
    }
    const std::string loss = GiveLineupToDecks(Texts::bestPlayersButDeckLost);
    MessageBoxUI::Open(MsgType::Ok, isUnequip ? loss : Manage::Utility::GetString(Texts::bestPlayersInLineup));
    ShowNewLineup();
    return result;
}
