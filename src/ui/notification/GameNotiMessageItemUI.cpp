#include "ui/notification/GameNotiMessageItemUI.h"

#include "foundation/tables/CommonMessageTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"

COMPONENT(GameNotiMessageItemUI)

namespace {
const char* IconOf(Notification::Type type) {
    using enum Notification::Type;
    switch (type) {
        case MissionDaily:
        case MissionWeekly:
        case MissionMonthly:
        case MissionGrow:
        case MissionAchievement:
        case MissionDailyReset: return "mission";
        case FriendReward: return "gift";
        case FriendRequestRecv:
        case X_FriendReqExpire: return "user-add";
        case MailBox:
        case X_MailExpire: return "mail";
        case ShopFree: return "shop";
        case GameEmblem: return "medal";
        case GameUISkin: return "picture";
        case MyClubHeadCoach:
        case MyClubFarmCoach:
        case MyClubScouter:
        case MyClubTrainer: return "contract";
        case MyClubAuctionRegist:
        case MyClubAuctionBid: return "price";
        case MyClubUniform:
        case MyClubPatch:
        case X_MyClubEquip: return "jersey";
        case C_MyClubTrainingMax_Lineup:
        case C_MyClubTrainingMax_Storage:
        case C_MyClubTrainingMax_Inven: return "upgrade";
        case C_MyClubExpMax_Lineup:
        case C_MyClubExpMax_Storage:
        case C_MyClubExpMax_Inven: return "train";
        case C_NewCard: return "cards";
        case C_NewItem: return "box";
        default: return "bell";
    }
}
}  // namespace

void GameNotiMessageItemUI::Apply(const Notification::Data& notification) {
    tblData = CommonMessageTBL::GetData(+notification.type);
    UIUtil::SetActive(Image_Icon, bool(tblData));
    UIUtil::SetActive(text_Title, bool(tblData));
    UIUtil::SetActive(text_Desc, bool(tblData));
    if (!tblData) return;
    UIUtil::SetImage(Image_Icon, "Icons", IconOf(notification.type));
    UIUtil::SetText(text_Title, tblData->msgStringTID);
    UIUtil::SetText(text_Desc, tblData->msgBoxStringTID, notification.count);
}

void GameNotiMessageItemUI::OnClickMove() {
    onAction();
    if (tblData) AppMove::Action(tblData->moveSceneTID);
}
