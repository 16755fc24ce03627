#include "service/shop/Rewards.h"

#include "protocol/SharedBlocks.h"
#include "service/server/Handler.h"
#include "tests/protocol/Player.h"

using enum Net::ReturnCode;
using Service::Refusal, Service::Rewards;

namespace {
struct RewardsTest : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        ItemTBL::Inst().LoadText(
            "1,0,Common,0,1,Amount,0,Gold,0,0,\n"
            "2,0,Common,0,1,Amount,1,RecruitTicket,0,0,\n"
            "3,0,Emblem,0,0,Amount,0,Emblem,7,0,\n"
            "4,0,Skin,0,0,Period,0,Skin_Period,1,0,\n"
            "5,0,MyClub,0,0,Period,0,Uniform,12,0,\n");
    }
    // All of it in one request, as a handler would.
    Net::ReturnCode Give(const std::vector<std::pair<int, int64_t>>& gifts) {
        auto code = S_SUCCESS;
        store.Transact([&] {
            try {
                for (auto [item, count] : gifts) rewards.Give(*server->Find(user.accountID()), item, count);
            } catch (const Refusal& refusal) {
                code = refusal.code;
            }
            return code == S_SUCCESS;
        });
        return code;
    }

    Rewards rewards;
    UserInfo& user = UserInfo::Inst();
};
}  // namespace

TEST_F(RewardsTest, TheGameOwnsWhatTheServiceKeeps) {
    ASSERT_EQ(Give({{1, 500}, {2, 3}, {2, 2}, {3, 1}, {4, 24}, {5, 48}}), S_SUCCESS);
    int64_t gold = user.accountMoney.GetValue(MoneyType::Gold);
    Net::GProtocol::OnRead_ITEM_INFO(rewards.items);
    Net::GProtocol::OnRead_ITEM_TEAM_EQUIPMENT(rewards.teamEquipment);
    Net::GProtocol::OnRead_EMBLEM_INFO(rewards.emblems);
    Net::GProtocol::OnRead_UISKIN_INFO(rewards.skins);
    for (bool again : {false, true}) {  // as the answer tells it, and as the next login does
        if (again) {
            net.Initialize();
            Forget();
            ASSERT_TRUE(Enter());
            EXPECT_EQ(user.accountMoney.GetValue(MoneyType::Gold), gold + 500);
        }
        EXPECT_EQ(ItemManager::Inst().GetItemByTID(2)->itemCount(), 5);
        EXPECT_EQ(ItemManager::Inst().GetItemByTID(5)->itemUnit.itemEffectTID, 12);
        EXPECT_TRUE(user.emblemMgr.isContain(7));
        EXPECT_EQ(user.skinMgr.Get(1)->expireHour, 24);
    }
}

TEST_F(RewardsTest, NobodyGetsWhatHeCannotHave) {
    EXPECT_EQ(Give({{1, 500}, {99, 1}}), E_ITEM_IS_INVALID_TID);
    EXPECT_EQ(Give({{1, -500}}), E_ITEM_IS_INVALID_TID);
    EXPECT_EQ(Give({{1, 500}, {3, 1}, {3, 1}}), E_EMBLEM_IS_EXISTS);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM look"), 1) << "all or nothing: only the emblem he began with";
    EXPECT_EQ(store.Value<int64_t>("SELECT amount FROM wallet WHERE type = 0"),
              user.accountMoney.GetValue(MoneyType::Gold));
}
