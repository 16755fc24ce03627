#include "facts/locks/ContentsLock.h"

#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/locks/ContentsLockRC.h"
#include "ui/locks/ContentsLockUI.h"
#include "ui/locks/ContentsLockUIManager.h"

namespace {
struct ContentsLockTest : ShownTest {
    ContentsLock::Instance& locks;

    ContentsLockTest() : locks(*(DataCenter::Inst::contentsLockMgr = MakeShared<ContentsLock::Instance>())) {
        UserLevelTBL::Inst().LoadText(
            "1,10,0,0,0,0,0\n2,10,0,0,0,0,0\n3,10,0,0,0,0,0\n4,10,0,0,0,0,0\n5,0,0,0,0,0,0\n");
        ContentsLevelingTBL::Inst().LoadText("10000000,3,0,0\n10030000,5,0,0\n50010000,4,0,0\n");
        Reach(2);
    }
    ~ContentsLockTest() override {
        DataCenter::Inst::contentsLockMgr = nullptr;
        UserInfo::Inst().account.Reset();
        UserLevelTBL::Inst().Destroy();
        ContentsLevelingTBL::Inst().Destroy();
    }
    static void Reach(int level) { UserInfo::Inst().account.accountExp = (level - 1) * 10; }
};
}  // namespace

TEST_F(ContentsLockTest, TheWidestPartDecides) {
    EXPECT_FALSE(locks.IsLock(10000000)) << "nothing is known yet";
    locks.Initialize();
    locks.Merge(30010000, "Not this week");
    struct {
        int contentsID, level;
        bool isLocked;
    } cases[] = {{10000000, 2, true},   {10030200, 2, true}, {10030200, 3, false}, {10050000, 3, false},
                 {50010000, 3, true},   {50010100, 3, true}, {50010000, 4, false}, {50000000, 2, false},
                 {30010000, 5, true},   {30010200, 5, true}, {30000000, 5, false}, {30020000, 5, false},
                 {300000000, 5, false}, {0, 1, false}};
    for (auto& [contentsID, level, isLocked] : cases) {
        Reach(level);
        EXPECT_EQ(locks.IsLock(contentsID), isLocked) << contentsID << " at level " << level;
    }
}

TEST_F(ContentsLockTest, TheServiceLocksAndOpensAgain) {
    locks.Initialize();
    locks.Merge(10030000, "The market is closed");
    locks.Merge(0, "Nothing at all");
    EXPECT_EQ(locks.lstLockData.size(), 3u);
    Reach(5);
    EXPECT_FALSE(locks.IsLock(10030000)) << "the club is open, and decides for all of it";
    EXPECT_TRUE(locks.GetLockData(10030000)->isValid());
    locks.Merge(10030000, "");
    EXPECT_FALSE(locks.GetLockData(10030000)->isValid());
    locks.Reset();
    EXPECT_TRUE(locks.lstLockData.empty()) << "what the level has opened needs no lock";
}

TEST_F(ContentsLockTest, ALevelTellsOnceWhatItOpens) {
    locks.Initialize();
    EXPECT_TRUE(locks.TakeOpenedContents().empty());
    Reach(3);
    auto opened = locks.TakeOpenedContents();
    ASSERT_EQ(opened.size(), 1u);
    EXPECT_EQ(opened[0].contentsID, 10000000);
    EXPECT_TRUE(locks.TakeOpenedContents().empty());
    Reach(5);
    locks.Initialize();
    EXPECT_EQ(locks.TakeOpenedContents().size(), 2u) << "of both levels, though the lobby has opened since";
}

TEST_F(ContentsLockTest, ALockLiesOverWhatIsClosed) {
    AppString::Initialize();
    constexpr auto button =
        R"(<Node size="200 100"><add class="ContentsLockUI" contentsID="10030000" includeSystemLock="true"/></Node>)";
    EXPECT_FALSE(Show(button).GetBelow<ContentsLockRC>()) << "not before the lobby";
    locks.Initialize();
    auto& node = Show(button);
    auto ui = node.Get<ContentsLockUI>();
    auto lock = node.GetBelow<ContentsLockRC>();
    ASSERT_TRUE(lock);
    auto text = [&] { return lock->isShown() ? lock->object().GetBelow<Text>()->GetText() : "open"; };
    EXPECT_NE(text().find("Lv.5"), std::string::npos) << text();
    EXPECT_EQ(lock->rectTransform()->MeasuredSize(), Vec2(200, 100));

    locks.Merge(10030000, "The market is closed");
    ContentsLockUIManager::Refresh();
    EXPECT_EQ(text(), "The market is closed");

    ui->Initialize(10050000, true);
    EXPECT_EQ(text(), "open") << "the button now stands for something else";
    EXPECT_TRUE(ui->IsLockWithForce()) << "the whole club is closed";
    ui->ForceLock(true);
    EXPECT_EQ(text(), "");
    Reach(3);
    EXPECT_TRUE(ui->IsLockWithForce());
    ui->ForceLock(false);
    EXPECT_FALSE(ui->IsLockWithForce());
    EXPECT_EQ(text(), "open");

    DestroyObject(&node);
    ContentsLockUIManager::Refresh();
}
