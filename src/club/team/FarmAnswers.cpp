#include "cards/utility/TextUtility.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "club/team/TeamManageStorageManageScene.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Lineup.h"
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
    constexpr int farmIsLarger = 930021;
    return OnExtended(Net::GProtocol::OnRecv_A_MYCLUB_FARM_EXTEND(packet), farmIsLarger);
}

RECEIVE(A_MYCLUB_INVENTORY_EXTEND) {
    constexpr int inventoryIsLarger = 930020;
    return OnExtended(Net::GProtocol::OnRecv_A_MYCLUB_INVENTORY_EXTEND(packet), inventoryIsLarger);
}

RECEIVE(A_MYCLUB_FARM_REGIST) {
    constexpr int oneMoved = 930027, severalMoved = 930028, tooMany = 930351;
    Net::LineupMoveInfo moved;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_FARM_REGIST(packet, moved);
    if (result.isOK()) ShowMoved(moved, oneMoved, severalMoved);
    if (result.returnCode() != Net::ReturnCode::E_MYCLUB_OVERFLOW_FARM)
        return MyClubSceneProtocol::OrTellFailure(result);
    if (auto farm = MyClubScene::Current<TeamManageStorageManageScene>())
        MessageBoxUI::Open(MsgType::Ok,
                           Manage::Utility::GetStringFormat(tooMany, farm->selectedInvenCount(),
                                                            DataCenter::Inst::myClubMgr->roster->remainStorageCount()));
    return result;
}

RECEIVE(A_MYCLUB_FARM_REGIST_CANCEL) {
    constexpr int oneMoved = 930029, severalMoved = 930030;
    Net::LineupMoveInfo moved;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_FARM_REGIST_CANCEL(packet, moved);
    if (result.isOK()) ShowMoved(moved, oneMoved, severalMoved);
    return MyClubSceneProtocol::OrTellFailure(result);
}
