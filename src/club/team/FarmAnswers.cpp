#include "cards/utility/TextUtility.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/team/TeamManageStorageManageScene.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Lineup.h"
#include "protocol/packets/LineupPackets.h"
#include "texts/TeamManage.h"
#include "ui/boxes/MessageBoxUI.h"

// What the player is told of the service's answers about his farm and his inventory.
namespace {
Net::Result OnExtended(const Net::Result& result, int text) {
    if (result.isOK()) MessageBoxUI::Open(MsgType::Ok, text);
    return MyClubSceneProtocol::OrTellFailure(result);
}

void TellMoved(const Net::LineupMoveInfo& moved, int oneMoved, int severalMoved) {
    if (auto farm = MyClubScene::Current<TeamManageStorageManageScene>()) farm->ClearSelection();
    if (auto& first = moved.playerBase)
        MessageBoxUI::Open(MsgType::Ok,
                           Manage::Utility::GetStringFormat(moved.count > 0 ? severalMoved : oneMoved,
                                                            first->ToYearString(), first->name(), moved.count));
}
}  // namespace

RECEIVE(A_MYCLUB_FARM_EXTEND) {
    return OnExtended(Net::GProtocol::OnRecv_A_MYCLUB_FARM_EXTEND(packet), Texts::farmIsLarger);
}

RECEIVE(A_MYCLUB_INVENTORY_EXTEND) {
    return OnExtended(Net::GProtocol::OnRecv_A_MYCLUB_INVENTORY_EXTEND(packet), Texts::inventoryIsLarger);
}

RECEIVE(A_MYCLUB_FARM_REGIST) {
    Net::LineupMoveInfo moved;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_FARM_REGIST(packet, moved);
    if (result.isOK()) TellMoved(moved, Texts::movedToFarm, Texts::severalMovedToFarm);
    if (result.returnCode() != Net::ReturnCode::E_MYCLUB_OVERFLOW_FARM)
        return MyClubSceneProtocol::OrTellFailure(result);
    if (auto farm = MyClubScene::Current<TeamManageStorageManageScene>())
        MessageBoxUI::Open(MsgType::Ok,
                           Manage::Utility::GetStringFormat(Texts::farmHasNoRoomFor, farm->selectedInvenCount(),
                                                            DataCenter::Inst::myClubMgr->roster->remainStorageCount()));
    return result;
}

RECEIVE(A_MYCLUB_FARM_REGIST_CANCEL) {
    Net::LineupMoveInfo moved;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_FARM_REGIST_CANCEL(packet, moved);
    if (result.isOK()) TellMoved(moved, Texts::movedToInventory, Texts::severalMovedToInventory);
    return MyClubSceneProtocol::OrTellFailure(result);
}
