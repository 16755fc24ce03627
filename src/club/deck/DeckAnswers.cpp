#include "account/UserInfo.h"
#include "club/deck/setting/TeamDeckSettingBoxUI.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "facts/club/BuffManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/packets/TeamDeckPackets.h"

namespace {
template <class Body>
Net::Result OnDeckSlotChanged(PacketRead& packet) {
    Body answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) {
        Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_INFO();
        TeamDeckSettingBoxUI::Close();
    }
    return MyClubSceneProtocol::OrTellFailure(result);
}
}  // namespace

RECEIVE(A_MYCLUB_TEAMDECK_INFO) {
    Net::A_MYCLUB_TEAMDECK_INFO answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (result.isOK()) {
        BuffManager::Decks().PacketToData(answer.slots);
        MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageCollection);
        MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageLineup);
    }
    return MyClubSceneProtocol::OrTellFailure(result);
}

RECEIVE(A_MYCLUB_TEAMDECK_EQUIP) { return OnDeckSlotChanged<Net::A_MYCLUB_TEAMDECK_EQUIP>(packet); }
RECEIVE(A_MYCLUB_TEAMDECK_UNEQUIP) { return OnDeckSlotChanged<Net::A_MYCLUB_TEAMDECK_UNEQUIP>(packet); }

RECEIVE(A_MYCLUB_TEAMDECK_SLOT_EXTEND) {
    Net::A_MYCLUB_TEAMDECK_SLOT_EXTEND answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) {
        Net::GProtocol::OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
        Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_INFO();
    }
    return MyClubSceneProtocol::OrTellFailure(result);
}

RECEIVE(E_MYCLUB_TEAMDECK_FORCE_UNEQUIP) {
    for (int slotNumber : ReadFields<Net::E_MYCLUB_TEAMDECK_FORCE_UNEQUIP>(packet).slotNumbers)
        BuffManager::Decks().Unequip(slotNumber);
    BuffManager::Decks().Update();  // another may be recommended now
    MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageLineup);
    return Net::Result::OK();
}
