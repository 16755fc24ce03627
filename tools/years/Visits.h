#pragma once
#include "account/UserLevelTBL.h"
#include "facts/missions/MissionType.h"
#include "protocol/friends/Friends.h"
#include "protocol/lobby/Attendance.h"
#include "protocol/packets/AchievementPackets.h"
#include "protocol/packets/AttendancePackets.h"
#include "protocol/packets/FriendPackets.h"
#include "protocol/packets/MissionPackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/shop/Inventory.h"
#include "service/server/PassedTime.h"
#include "tools/years/Books.h"

namespace Years {
// What he does in the lobby: stamps, friends, rewards, and the things that he has been given.
struct WithVisits : WithBooks {
    using WithBooks::WithBooks;

    void Come() {
        ASSERT_TRUE(Reload());
        Net::GProtocol::OnSend_N_LOGIN_EVENT();
        Net::GProtocol::OnSend_R_ATTENDANCE_INFO_NEW_USER(0);
        Net::GProtocol::OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(0);
        Net::GProtocol::OnSend_R_ATTENDANCE_INFO(0);
        Answered(Net::A_ATTENDANCE_INFO::id);
        Frames(4);
    }
    int level() {
        return UserLevelTBL::GetLevel(*store.Value<int64_t>("SELECT exp FROM account WHERE id = ?", account()));
    }

    // He says yes to whoever asks. Gifts to friends and calls of the day's games are only counted.
    void MeetFriends() {
        for (auto& one : Ask<Net::A_FRIEND_REQUEST_RECV_LIST>(Net::R_FRIEND_REQUEST_RECV_LIST()).accounts) {
            Net::GProtocol::OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(one.accountID, 0);
            Answered(Net::A_FRIEND_REQUEST_RECV_CONFIRM::id);
        }
        Did(MissionType::GiftFriend, 3);
        if (level() >= 2) Did(MissionType::PredictGame, 1);
    }

    void TakeRewards() {
        Booked("missions", [this] {
            TakeRepeated();
            constexpr int growthSeasons = 6, achievements = 40;
            for (int season = 1; season <= growthSeasons; ++season) do
                    Ask<Net::A_MISSION_GROW_REWARD>(Net::R_MISSION_GROW_REWARD{season});
                while (isOK());
            for (int group = 1; group <= achievements; ++group) do
                    TakeNextStep(group);
                while (isOK());
        });
        Letters();
    }

    void OpenThings() {
        using namespace Net::GProtocol;
        Booked("things", [this] {
            ASSERT_TRUE(Reload());
            for (int packageTID : {40, 41})
                while (int uid = ItemUID(packageTID)) {
                    OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::Package, uid, 1, false);
                    if (!Answered(Net::A_INVENTORY_ITEM_USE_PACKAGE::id)) break;
                }
            UseAll(42, Net::A_INVENTORY_ITEM_USE_RANDOMPACK::id);
            UseAll(43, Net::A_INVENTORY_ITEM_USE_MONEYPACK::id);
            UseAll(10, Net::A_INVENTORY_ITEM_USE_EXP::id);
            OpenPacks();
        });
    }
    // The best first, while there is room for their cards.
    void OpenPacks() {
        for (int packTID : {34, 33, 32, 31, 30})
            while (int uid = ItemUID(packTID)) {
                if (RoomForCards() < 2) return;
                Net::GProtocol::OnSend_R_INVENTORY_ITEM_USE_CARDPACK(uid, 1, false, {});
                if (!Answered(Net::A_INVENTORY_ITEM_USE_CARDPACK::id)) break;
            }
    }
    int RoomForCards() {
        return *store.Value<int>(
            "SELECT cardMax - (SELECT count(*) FROM card WHERE account = ?1 AND list = 0) FROM club WHERE account = ?1",
            account());
    }
    // The shop refuses who expects another price: it is on sale on some days.
    bool Buy(int goods, int option = 0) {
        for (bool isSale : {false, true}) {
            Ask<Net::A_SHOP_BUY>(Net::R_SHOP_BUY{goods, uint8_t(option), isSale, false});
            if (isOK()) return true;
        }
        return false;
    }

private:
    void Did(MissionType type, int times) {
        store.Run(
            "INSERT INTO deed (account, type, value, day, count) VALUES (?, ?, 0, ?, ?)"
            " ON CONFLICT DO UPDATE SET count = count + excluded.count",
            account(), +type, Service::DayThatPassed(store), times);
    }
    void TakeRepeated() {
        for (uint8_t term : {1, 2, 3})
            for (auto& mission : Ask<Net::A_MISSION_REPEATED_INFO>(Net::R_MISSION_REPEATED_INFO{term}).missions)
                if (!mission.isReceiveReward && mission.clearCount >= mission.clearCountMax)
                    Ask<Net::A_MISSION_REPEATED_RECV_REWARD>(
                        Net::R_MISSION_REPEATED_RECV_REWARD{term, {{mission.slotNumber, mission.role}}});
    }
    void TakeNextStep(int group) {
        const int paid =
            store.Value<int>("SELECT paidSteps FROM achievement WHERE account = ? AND category = ?", account(), group)
                .value_or(0);
        Ask<Net::A_MISSION_ACHIEVEMENT_REWARD>(Net::R_MISSION_ACHIEVEMENT_REWARD{{{{group, uint8_t(paid + 1)}}}});
    }
    void UseAll(int itemTID, uint16_t answer) {
        const int uid = ItemUID(itemTID);
        if (!uid) return;
        Net::GProtocol::OnSend_R_INVENTORY_ITEM_USE(ItemTBL::GetData(itemTID)->itemEffectType, uid, Count(itemTID),
                                                    false);
        Answered(answer);
    }
};
}  // namespace Years
