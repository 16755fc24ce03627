/*
 * Fills the message, broadcast and card tables with a few rows and checks the texts that the
 * notification list and the ticker make of them. The list appears either as a popup or as a panel
 * that slides in, and both read from the notification manager. The ticker draws from the shared
 * broadcast queue, one entry at a time. Tables, queue and manager live outside the fixture, so the
 * destructor empties them for the next test.
 */
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/notification/BroadCastManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/AssetBundleLoadTBL.h"
#include "foundation/tables/CommonBroadCastTBL.h"
#include "foundation/tables/CommonMessageTBL.h"
#include "foundation/tables/StringTBL.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/foundation/tables/Rows.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/BroadcastUI.h"
#include "ui/notification/GameNotiMessageUI.h"
#include "ui/notification/NotificationBoxUI.h"
#include "ui/notification/NotificationItemUI.h"

namespace {
struct NotificationUITest : ShownTest {
    NotificationUITest() {
        AssetBundleLoadTBL::Inst().LoadText(
            "1005,In_Common,GameNotiMessageUI\n1019,In_Common,NotificationBoxUI\n1027,In_Common,BroadcastUI\n");
        StringTBL::Inst().Initialize();
        AppString::Initialize();
        LoadRows<CommonMessageTBL>({{.messageType = 20, .msgStringTID = 801007, .msgBoxStringTID = 801008},
                                    {.messageType = 30, .msgStringTID = 801009, .msgBoxStringTID = 801010}});
        LoadRows<CommonBroadCastTBL>({{.broadCastType = 2104, .stringNo = 802006},
                                      {.broadCastType = 2101, .stringNo = 802001},
                                      {.broadCastType = 9, .stringNo = 802001}});
        PlayerDefineKindTBL::Inst().LoadText("5,Brass,0,0,False,False\n");
        // Card 78 names kind 6, which has no row above, so no text can be made for it.
        LoadRows<PlayerTBL>({{.cardTID = 77, .cardKindTID = 5, .year = 1999, .name = "Joss Arlen"},
                             {.cardTID = 78, .cardKindTID = 6, .year = 2005, .name = "Nobody"}});
        DataCenter::Inst::notificationMgr = MakeShared<Notification::Instance>();
    }
    ~NotificationUITest() override {
        DataCenter::Inst::notificationMgr = nullptr;
        BroadCastManager::Inst().CleanUp();
        ITable* tables[] = {&AssetBundleLoadTBL::Inst(), &StringTBL::Inst(),           &CommonMessageTBL::Inst(),
                            &CommonBroadCastTBL::Inst(), &PlayerDefineKindTBL::Inst(), &PlayerTBL::Inst()};
        for (ITable* table : tables) table->Destroy();
    }

    // What a player reads on the box, from top to bottom.
    static std::string Read(SceneObject& object) {
        std::string all;
        // Hidden and empty texts are left out, so pooled items that are not in use do not appear.
        for (auto& text : object.GetAllBelow<Text>())
            if (text->isShown() && !text->GetText().empty()) all += text->GetText() + "; ";
        return all;
    }
};
}  // namespace

TEST_F(NotificationUITest, ListsWhatHasATextAndCanBeCleared) {
    using enum Notification::Type;
    for (auto type : {MailBox, ShopFree, FriendReward}) DataCenter::Inst::notificationMgr->AddDataByClient(type, 4);
    DataCenter::Inst::notificationMgr->Refresh();
    auto box = NotificationBoxUI::Open();
    ASSERT_TRUE(box);
    // The items exist in advance, so their number says nothing about how many notifications there
    // are.
    EXPECT_EQ(box->object().GetAllBelow<NotificationItemUI>().size(), 10u) << "the pool's";
    auto shown = Read(box->object());
    // Three types were added but only two messages have a row, hence 2 new.
    EXPECT_NE(shown.find("2 new; Mail; Letters waiting for you: 4; Go; Shop; "), shown.npos) << shown;

    // The last button of the box asks through this message box, and the list is cleared only once
    // its ok is clicked.
    MainUI::Open(UI::MessageBox, false);
    box->object().GetAllBelow<Button>().back()->Click();
    for (auto& button : MainUI::GetUI(UI::MessageBox)->object().GetAllBelow<Button>())
        if (button->object().name == "ok") button->Click();
    EXPECT_NE(Read(box->object()).find("0 new; Nothing new."), std::string::npos) << Read(box->object());
    // Clearing empties the list but leaves the data with the manager.
    EXPECT_TRUE(DataCenter::Inst::notificationMgr->GetData(MailBox)) << "it is still new elsewhere";
}

TEST_F(NotificationUITest, TheListAlsoSlidesIn) {
    auto popup = NotificationBoxUI::Open();
    GameNotiMessageUI::Open();
    // Sliding the list in destroys the popup, so the reference to it becomes empty.
    EXPECT_FALSE(popup) << "one list at a time";
    auto list = MainUI::GetUI(UI::GameNotiMessageUI);
    Seconds(1);
    EXPECT_NE(Read(list->object()).find("Nothing new."), std::string::npos) << Read(list->object());
    // Shutting it only starts the slide out; the panel counts as active until that has ended.
    EXPECT_TRUE(MainUI::Shuts());
    EXPECT_TRUE(GameNotiMessageUI::IsActive()) << "on its way out";
    Seconds(1);
    EXPECT_FALSE(GameNotiMessageUI::IsActive());
}

TEST_F(NotificationUITest, TheTickerTellsOneAfterAnother) {
    auto ticker = MainUI::Open<BroadcastUI>(UI::BroadcastUI, false);
    ASSERT_TRUE(ticker);
    auto& queue = BroadCastManager::Inst();
    struct {
        BroadCastBase broadcast;
        const char* text;
    } cases[] = {{{9, {"Maple", 0, 77, 0}}, ""},     // a kind that nobody writes about
                 {{2104, {"Maple", 0, 78, 0}}, ""},  // a card of no kind
                 {{2104, {"Maple", 5, 77, 7}}, "Maple raised Brass '99 Joss Arlen to +7!; "},
                 {{2101, {"Birch", 5, 77, 7}}, "Birch sold Brass '99 Joss Arlen for 5 gold!; "}};
    for (auto& [broadcast, text] : cases) queue.Push(broadcast);
    Seconds(1);
    // Besides proving that the queue is untouched, this takes the first case out, so the ticker
    // starts with the card of no kind and must skip it to reach the third.
    EXPECT_EQ(queue.Pop()->broadcastType, 9) << "it takes none while it is off";
    BroadcastUI::Active(true);
    Frames(3);
    EXPECT_EQ(Read(ticker->object()), cases[2].text);
    // One text is still there after 11 s and has given way to the next 2 s later.
    Seconds(11);
    EXPECT_EQ(Read(ticker->object()), cases[2].text) << "it stays for two more seconds";
    Seconds(2);
    EXPECT_EQ(Read(ticker->object()), cases[3].text);

    // Switching off in the middle of a text drops it, so the newly queued one shows within two
    // frames instead of waiting its turn.
    BroadcastUI::Active(false);
    queue.Push(cases[2].broadcast);
    BroadcastUI::Active(true);
    Frames(2);
    EXPECT_EQ(Read(ticker->object()), cases[2].text) << "what was half through is over";
}
