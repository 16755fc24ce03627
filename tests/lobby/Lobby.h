#pragma once
#include "account/UserInfo.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/locks/ContentsLock.h"
#include "facts/shop/ShopManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "lobby/scene/MainMenuFunction.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "runtime/driver/App.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/style/ColorRegister.h"

OTHER_POPUPS(MainMenuScene)

// The lobby's screen without a service: a test fills the managers with what only later modes bring. With
// REXBALL_PICTURES set, each Look leaves a picture in out/lobby/.
struct WithLobby : ShownTest {
    WithLobby() {
        Clock::DriveByFrames(DateTime::Of(2027, 5, 1, 12, 10));  // no time of day ends soon
        AppString::Initialize();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        UserInfo::Inst().Initialize();
        UserInfo::Inst().account.accountName = "Mira Solano";
        ColorRegister::Initialize(0);
        MainUI::SettingUI();
        MainMenuFunction::ActiveOthers();
        lobby = MainUI::Open<MainMenuSceneUI>(UI::MainMenuScene);
    }
    ~WithLobby() override {
        ShopManager::Inst().timeLimitMgr.Destroy();
        ShopManager::Inst().conditionMgr.Destroy();
        MainUI::Destroy();
        ColorRegister::Destroy();
    }

    // A part of the lobby, drawn anew.
    const SceneObject& Drawn(std::string_view name) {
        lobby->Refresh();
        Frames(1);
        return *lobby->object().FindBelow(name);
    }
    static bool Shows(const SceneObject& place, std::string_view text) {
        auto texts = place.GetAllBelow<Text>();
        return std::ranges::any_of(texts, [=](auto& each) { return each->isShown() && each->GetText() == text; });
    }
    static bool Sees(std::string_view path) { return bool(Driver::FindVisible(path)); }
    static void Touch(std::string_view path) {
        Screen::Update();
        Tap(*Driver::FindVisible(path));
        Seconds(0.3f);
    }
    static void Look(const std::string& name) {
        if (!std::getenv("REXBALL_PICTURES")) return;
        Seconds(0.7f);
        App::SavePicture("out/lobby/" + name + ".png");
    }

    static DirectChargeData Offer(int seconds) {
        DirectChargeData offer{
            .tID = 1, .shopLinkTID = 9001, .sellType = DirectGoodsSellType::Period, .remainTime = seconds};
        offer.Setting();
        return offer;
    }
    static void OfferVideo(int effectTID, int viewCount, int wait) {
        DataCenter::Inst::advertisingMgr->SetData({.contentsTID = +Advertising::AdvertisingType::Reward,
                                                   .viewCount = viewCount,
                                                   .effectTID = effectTID,
                                                   .flowTime = wait});
    }

    Ref<MainMenuSceneUI> lobby;
};
