#include "account/UserLevelTBL.h"
#include "account/mastery/MasteryBase.h"
#include "account/mastery/MasteryTables.h"
#include "facts/lobby/DashBoardManager.h"
#include "facts/locks/ContentsLock.h"
#include "protocol/account/Looks.h"
#include "protocol/account/Mastery.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/LookPackets.h"
#include "protocol/packets/NoticePackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
struct Account : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    Net::ReturnCode Wear(int emblem) {
        OnSend_R_ACCOUNT_EQUIP_EMBLEM(emblem);
        return Code(A_ACCOUNT_EQUIP_EMBLEM::id);
    }
    Net::ReturnCode Learn(int mastery, int fromLevel) {
        OnSend_R_ACCOUNT_MASTERY_LEVELUP(0, mastery, fromLevel);
        return Code(A_ACCOUNT_MASTERY_LEVELUP::id);
    }

    UserInfo& user = UserInfo::Inst();
};
}  // namespace

TEST_F(Account, WearsOnlyWhatItOwns) {
    EXPECT_EQ(Wear(3), E_EMBLEM_NO_GOT_EMBLEM);
    store.Run("INSERT INTO look (account, kind, tid, hours) VALUES (?, 0, 3, 0), (?, 0, 4, 1)", user.accountID(),
              user.accountID());
    net.Initialize();
    Forget();
    ASSERT_TRUE(Enter());
    EXPECT_EQ(Wear(3), S_SUCCESS);
    EXPECT_EQ(Wear(3), E_EMBLEM_ALREADY_EQUIP);
    EXPECT_EQ(Wear(4), S_SUCCESS);
    EXPECT_EQ(user.emblemTID(), 4);
    EXPECT_EQ(user.emblemMgr.Get(4)->remainExpireSecond, 3600) << "its hour begins";

    store.Run("UPDATE look SET expires = unixepoch() WHERE tid = 4");
    VisitProfile(user.accountID());
    ASSERT_TRUE(Answered(A_ACCOUNT_GAMEINFO::id));
    EXPECT_EQ(DataCenter::Inst::dashboardMgr->account.emblemTID, 0) << "run out";
    EXPECT_EQ(Wear(4), E_EMBLEM_NO_GOT_EMBLEM);
    EXPECT_EQ(Wear(0), E_EMBLEM_ALREADY_EQUIP);
}

TEST_F(Account, LearnsInOrderAndPaysToBeginAgain) {
    constexpr int coaching = 2, scouting = 1;
    EXPECT_EQ(Learn(coaching, 0), S_SUCCESS) << "everybody begins with a point";
    EXPECT_EQ(Learn(coaching, 1), E_MASTERY_NOT_ENOUGH_POINT);
    store.Run("UPDATE account SET exp = 100000");
    EXPECT_EQ(Learn(99, 0), E_MASTERY_NOT_EXIST_DATATABLE);
    EXPECT_EQ(Learn(scouting, 0), E_MASTERY_NOT_LEARN_NEXT_LEVEL);
    for (int level = 1; level < 5; ++level) EXPECT_EQ(Learn(coaching, level), S_SUCCESS);
    EXPECT_EQ(Learn(coaching, 5), E_MASTERY_LEVEL_IS_MAX);
    EXPECT_EQ(Learn(coaching, 0), E_MASTERY_LEVEL_IS_WRONG) << "a late second tap";
    EXPECT_EQ(Learn(scouting, 0), S_SUCCESS);
    int left = user.masteryMgr.GetCore(Mastery::Type::MyClub).remainPoint;
    int used =
        user.masteryMgr.GetMastery(coaching)->usedLevelupPoint + user.masteryMgr.GetMastery(scouting)->usedLevelupPoint;
    int64_t gems = user.accountMoney.GetValue(MoneyType::Cash);

    OnSend_R_ACCOUNT_MASTERY_PAGE_RESET(+Mastery::Type::MyClub);
    ASSERT_TRUE(Answered(A_ACCOUNT_PLAYBOARD_MASTERY::id)) << "asked for by the answer";
    EXPECT_EQ(user.masteryMgr.GetMastery(coaching)->level, 0);
    EXPECT_EQ(user.masteryMgr.GetCore(Mastery::Type::MyClub).remainPoint, left + used);
    EXPECT_EQ(user.accountMoney.GetValue(MoneyType::Cash), gems - UserMasteryResetTBL::GetData(1)->currencyValue);
    OnSend_R_ACCOUNT_MASTERY_PAGE_RESET(+Mastery::Type::MyClub);
    EXPECT_EQ(Code(A_ACCOUNT_MASTERY_PAGE_RESET::id), E_MASTERY_LEVEL_IS_WRONG) << "nobody pays to forget nothing";
}

TEST_F(Account, ShowsAnotherPlayerOnTheDashboard) {
    store.Run("INSERT INTO account (login, token, name, exp) VALUES ('lee', 'x', 'Lefty', 77)");
    VisitProfile(int(store.lastId()));
    ASSERT_TRUE(Answered(A_ACCOUNT_GAMEINFO::id));
    auto& shown = DataCenter::Inst::dashboardMgr->account;
    EXPECT_EQ(shown.accountName, "Lefty");
    EXPECT_EQ(shown.accountExp, 77);
    EXPECT_FALSE(shown.isMine());
    OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(shown.accountID);
    EXPECT_TRUE(Answered(A_ACCOUNT_PLAYBOARD_QUICKMATCH::id)) << "follows by itself";
    OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(shown.accountID);
    EXPECT_TRUE(Answered(A_ACCOUNT_PLAYPATTERN_MYCLUB::id));

    VisitProfile(4711);
    EXPECT_FALSE(Answered(A_ACCOUNT_GAMEINFO::id));
    EXPECT_EQ(shown.accountName, "Lefty") << "stays what it was";
}

TEST_F(Account, LevelsThatCameNearerBringTheirGiftsOnce) {
    constexpr int experience = 60000, told = 28;
    const int nearer = UserLevelTBL::GetLevel(experience) - told;
    ASSERT_GT(nearer, 1);
    store.Run("UPDATE account SET exp = ?, giftedLevel = ? WHERE id = ?", experience, told, user.accountID());
    auto gifts = [&] { return *store.Value<int>("SELECT count(*) FROM letter WHERE type = 43"); };
    OnSend_N_LOGIN_EVENT();
    ASSERT_TRUE(Answered(E_BROADCAST_MESSAGE::id));
    EXPECT_EQ(DataCenter::Inst::contentsLockMgr->toldLevel, told);
    EXPECT_EQ(gifts(), nearer);
    OnSend_N_LOGIN_EVENT();
    OnSend_R_ACCOUNT_EQUIP_EMBLEM(0);
    Answered(A_ACCOUNT_EQUIP_EMBLEM::id);
    EXPECT_EQ(gifts(), nearer);
}
