/*
 * Opens real screens of the game with sample content, one method for each button of the page. The
 * news box and the top bar are both preceded by the same made-up notifications, which go into the
 * shared notification registry and so are not limited to this page. The other methods pass their
 * samples straight to the screen or open it as it is.
 */
#include "gallery/GalleryScreens.h"

#include "cards/tables/PlayerTBL.h"
#include "facts/missions/AchievementTables.h"
#include "facts/notification/BroadCastManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/options/OptionBoxUI.h"
#include "match/tutorial/SingleMatchSelectBoxUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/video/VideoClip.h"
#include "ui/GameSleepUI.h"
#include "ui/VideoPlayerUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/LogManagerUI.h"
#include "ui/notification/BroadcastUI.h"
#include "ui/notification/NotificationBoxUI.h"
#include "ui/notification/NotificationMsgUI.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(GalleryScreens)

static void MakeUpNews() {
    auto& registry = *DataCenter::Inst::notificationMgr;
    using enum Notification::Type;
    // The count rises with each type, so that the numbers can be told apart: MissionDaily gets 1,
    // FriendReward 2, and so on to MyClubAuctionBid with 6.
    for (int count = 1; auto type : {MissionDaily, FriendReward, MailBox, ShopFree, MyClubScouter, MyClubAuctionBid})
        registry.AddDataByClient(type, count++);
    registry.Refresh();
}

void GalleryScreens::OpenNews() {
    MakeUpNews();
    NotificationBoxUI::Open();
}

void GalleryScreens::OpenNewsOfOne() { NotificationMsgUI::Open(Notification::Type::MissionDailyReset); }

void GalleryScreens::Broadcast() {
    auto cards = PlayerTBL::GetDatas();
    // front and back below need at least one card. With a table of one row both messages name the
    // same card.
    if (cards.empty()) return;
    BroadCastManager::Inst().Push({2101, {"Maple", 0, cards.front().cardTID, 0}});
    BroadCastManager::Inst().Push({2104, {"Old Barn", 0, cards.back().cardTID, 7}});
    // Turned on after both messages have been pushed.
    BroadcastUI::Active(true);
}

void GalleryScreens::ShowTopBar() {
    MakeUpNews();
    MainTopUI::Active("Away from home", MainTopUI::Hide);
}

void GalleryScreens::RaiseAlarm() {
    // The counter goes up after its old value is used, so the calls give 0, 1, 2 and then 0 again:
    // friendly match, invitation, achievement.
    switch (alarms++ % 3) {
        case 0: return AlarmBoxUI::OnFriendlyMatch("Maple", {});
        case 1: return AlarmBoxUI::OnFriendInvite("Old Barn", "Lantern Cup", {});
        default: return AlarmBoxUI::OnAchievementComplete(AchievementTBL::GetData(1, 1), {});
    }
}

void GalleryScreens::Sleep() { GameSleepUI::Open(); }
void GalleryScreens::PlayVideo() {
    VideoPlayerUI::Play(Assets::Load<VideoClip>("Video/LoginScene/LoginSceneIntro"), picture, {}, {}, true);
}
void GalleryScreens::OpenLog() { LogManagerUI::Open(); }
void GalleryScreens::OpenOptions() { OptionBoxUI::Open(); }

void GalleryScreens::OpenMatchSelect() {
    // The shop callback does nothing, so asking for the shop from here leads nowhere.
    MatchSelectInfo offer{.playCount = 3, .quickTicketTID = 14, .quickTicketCount = 12, .onOpenShop = [](ShopIntro) {}};
    offer.SetAutoPlayType(Match::PlayType::Quick, true);
    SingleMatchSelectBoxUI::Open(offer);
}
