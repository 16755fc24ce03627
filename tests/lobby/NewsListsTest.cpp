#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/notification/GameNotiMessageItemUI.h"
#include "ui/notification/GameNotiMessageUI.h"
#include "ui/notification/GameNotyBoxUI.h"

namespace {
// The panel at the side and the popup do the same.
struct NewsLists : ShownTest, testing::WithParamInterface<bool> {
    NewsLists() {
        using enum Notification::Type;
        AppString::Initialize();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        MainUI::SettingUI();
        auto& news = *DataCenter::Inst::notificationMgr;
        news.AddDataByClient(MailBox, 4);
        news.AddDataByClient(C_NewItem, 1);  // the table has no word for it
        news.Refresh();
        GetParam() ? void(GameNotyBoxUI::Open()) : GameNotiMessageUI::Open();
        Seconds(0.5f);
    }
    ~NewsLists() override { MainUI::Destroy(); }

    static SceneObject& List() { return MainUI::GetUI(UI::GameNotiMessageUI)->object(); }
    static bool Says(std::string_view words) {
        return std::ranges::any_of(List().GetAllBelow<Text>(),
                                   [&](auto& text) { return text->isShown() && text->GetText() == words; });
    }
    static std::vector<Ref<GameNotiMessageItemUI>> Rows() {
        auto rows = List().GetAllBelow<GameNotiMessageItemUI>();
        std::erase_if(rows, [](auto& row) { return !row->isShown(); });
        return rows;
    }
    static void Click(SceneObject& root, const char* button) { root.FindBelow(button)->Get<Button>()->Click(); }
    static void ClearAll(const char* answer) {
        Click(List(), "ClearAll");
        Click(MainUI::GetUI(UI::MessageBox)->object(), answer);
        Seconds(0.5f);
    }
};
INSTANTIATE_TEST_SUITE_P(Both, NewsLists, testing::Bool());
}  // namespace

TEST_P(NewsLists, ClearingAsksFirst) {
    EXPECT_TRUE(Says("Letters waiting for you: 4"));
    ClearAll("cancel");
    EXPECT_TRUE(Says("2 new"));
    ClearAll("ok");
    EXPECT_TRUE(Says("0 new"));
    EXPECT_TRUE(Rows().empty());
    EXPECT_FALSE(List().FindBelow("ClearAll")->Get<Button>()->Interactable());
    EXPECT_TRUE(MainUI::Shuts());
    Seconds(0.5f);
    EXPECT_FALSE(GameNotiMessageUI::IsActive());
}

TEST_P(NewsLists, ARowWithoutWordsLeadsNowhere) {
    ASSERT_EQ(Rows().size(), 2u);
    Click(Rows()[1]->object(), "Go");
    EXPECT_FALSE(GameNotiMessageUI::IsActive());
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
}
