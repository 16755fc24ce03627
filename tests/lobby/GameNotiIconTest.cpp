#include <set>

#include "foundation/app/DataCenter.h"
#include "foundation/tables/AssetBundleLoadTBL.h"
#include "runtime/object/Signal.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/notification/GameNotiIconRC.h"
#include "ui/notification/GameNotiIconUI.h"
#include "ui/notification/GameNotiIconUIManager.h"

namespace {
struct GameNotiIconTest : ShownTest {
    Notification::Instance& news;

    GameNotiIconTest() : news(*(DataCenter::Inst::notificationMgr = MakeShared<Notification::Instance>())) {
        AssetBundleLoadTBL::Inst().LoadText("1029,In_Common,GameNotiIconRC\n");
    }
    ~GameNotiIconTest() override {
        DataCenter::Inst::notificationMgr = nullptr;
        AssetBundleLoadTBL::Inst().Destroy();
    }
    static std::string Read(const SceneObject& button) {
        auto icon = button.GetBelow<GameNotiIconRC>();
        if (!icon || !icon->isShown()) return "";
        auto number = icon->object().GetBelow<Text>();
        return number->isShown() ? number->GetText() : "dot";
    }
};
}  // namespace

TEST_F(GameNotiIconTest, ShowsHowMuchIsNewBehindAButton) {
    using enum Notification::Type;
    auto& friends = Show(R"(<Node><add class="GameNotiIconUI" notiTypes="FriendReward, FriendRequestRecv"/></Node>)");
    auto& plain = Show(R"(<Node><add class="GameNotiIconUI"/></Node>)");
    auto& exchange = Show(R"(<Node><add class="GameNotiIconUI" type="Custom" notiTypes="FriendReward"/></Node>)");
    exchange.Get<GameNotiIconUI>()->Show(1);
    auto tell = [&](int rewards, int requests) {
        news.AddDataByClient(FriendReward, rewards);
        news.AddDataByClient(FriendRequestRecv, requests);
        news.Refresh();
        Signal::TellAll();
        return Read(friends);
    };
    EXPECT_EQ(Read(friends), "");
    EXPECT_EQ(tell(0, 1), "dot");
    EXPECT_EQ(tell(2, 1), "3");
    EXPECT_EQ(tell(200, 1), "99+");
    EXPECT_EQ(tell(0, 0), "");
    EXPECT_EQ(Read(plain), "") << "it stands for nothing";
    EXPECT_EQ(Read(exchange), "dot") << "its screen decides";

    DestroyObject(&friends);
    news.Refresh();
}

TEST_F(GameNotiIconTest, ADotOutlivesItsButton) {
    using enum Notification::Type;
    news.AddDataByClient(MailBox, 1);
    std::set<GameNotiIconRC*> dots;
    for (int i = 0; i < 20; ++i) {
        auto& button = Show(R"(<Node><add class="GameNotiIconUI" notiTypes="MailBox"/></Node>)");
        EXPECT_EQ(Read(button), "dot");
        auto dot = button.GetBelow<GameNotiIconRC>();
        dots.insert(dot.get());
        DestroyObject(&button);
        ASSERT_TRUE(dot);
        EXPECT_FALSE(dot->isShown());
    }
    EXPECT_EQ(dots.size(), 8u) << "the same few go round";
}
