#pragma once
#include "club/scene/MyClubScene.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "runtime/base/Clock.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/Selectable.h"
#include "tests/club/Club.h"
#include "tests/protocol/Told.h"

// The club's own scene with the real service.
struct InClub : WithClub {
    using Place = MyClubSubScene::Type;

    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        AppString::Initialize();
        AppData::Initialize();
        WithClub::SetUp();
    }
    void TearDown() override {
        WithClub::TearDown();
        MainUI::Destroy();
    }

    // As from the lobby.
    bool Visit(Place place = Place::None) {
        AppScene::Load(SceneType::MyClubScene, +place, true);
        Stage::Frame(0);
        return Settle();
    }
    bool Settle() {
        return Until([] { return scene() && where() != Place::Load && !MainUI::IsActiveUI(UI::Waiting); });
    }
    static Ref<MyClubScene> scene() { return AppScene::scene<MyClubScene>(); }
    static Place where() { return scene()->currentType(); }
    static bool Shows(std::string_view text) { return Driver::Dump().find(text) != std::string::npos; }
    // Says OK to the box on top, and gives its text.
    static std::string Agree() {
        auto& box = MainUI::GetUI(UI::MessageBox)->object();
        std::string text = box.FindBelow("message")->Get<Text>()->GetText();
        box.FindBelow("ok")->Get<Button>()->onClick();
        return text;
    }
};
