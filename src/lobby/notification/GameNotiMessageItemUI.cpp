#include "lobby/notification/GameNotiMessageItemUI.h"

#include "foundation/scenes/AppMove.h"
#include "foundation/tables/CommonMessageTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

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
        case FriendRequestRecv: return "user-add";
        case MailBox: return "mail";
        case ShopFree: return "shop";
        case GameEmblem: return "medal";
        case GameUISkin: return "picture";
        case MyClubHeadCoach:
        case MyClubFarmCoach:
        case MyClubScouter:
        case MyClubTrainer: return "contract";
        case MyClubAuctionRegist:
        case MyClubAuctionBid: return "price";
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
