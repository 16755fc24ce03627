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
#include "ui/notification/GameNotiIconUIManager.h"
#include "ui/topbar/MainTopUI.h"

// What the player sees of the service's answers about his farm and his inventory.
namespace {
Net::Result OnExtended(const Net::Result& result, int text) {
    if (!result.isOK()) return MyClubSceneProtocol::OrTellFailure(result);
    MainTopUI::Refresh();
    MessageBoxUI::Open(MsgType::Ok, text);
    MyClubScene::RefreshSubScene(MyClubSubScene::Type::TeamManageStorageManage);
    return result;
}

void ShowMoved(const Net::LineupMoveInfo& moved, int oneMoved, int severalMoved) {
    GameNotiIconUIManager::Refresh();
    if (auto farm = MyClubScene::Current<TeamManageStorageManageScene>()) farm->OnMoved();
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
    if (result.isOK()) ShowMoved(moved, Texts::movedToFarm, Texts::severalMovedToFarm);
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
    if (result.isOK()) ShowMoved(moved, Texts::movedToInventory, Texts::severalMovedToInventory);
    return MyClubSceneProtocol::OrTellFailure(result);
}
