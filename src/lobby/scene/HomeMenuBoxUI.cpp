#include "lobby/scene/HomeMenuBoxUI.h"

#include "account/SkinManager.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/options/OptionBoxUI.h"
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/quickmenu/MainMenuQuickMenuUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/lobby/ClubBriefs.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Lobby.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/notification/NotificationBoxUI.h"

COMPONENT(HomeMenuBoxUI)
POPUP(HomeMenuBoxUI, 72, Popup::Page, 930, UIResc("MainMenu", "HomeMenuBoxUI"))

static const bool opensFromTheTopBar = AppMove::AddPopup(UI::HomeMenuBoxUI, [](int, int) { HomeMenuBoxUI::Open(); });

namespace {
Ref<HomeMenuBoxUI> Present() { return MainUI::GetUI<HomeMenuBoxUI>(UI::HomeMenuBoxUI); }
}  // namespace

void HomeMenuBoxUI::Open() {
    auto box = MainUI::Open<HomeMenuBoxUI>(UI::HomeMenuBoxUI);
    if (!box) return;
    box->ShowSky();  // the player may wear another theme by now
    box->quickMenuUI->Refresh();
    box->panelUI->RefreshAd();
    // The season may have begun or gone on since the lobby asked, and the club been founded.
    Net::GProtocol::OnSend_R_SEASON_BRIEF_INFO();
    if (DataCenter::Inst::myClubMgr->isCreate()) Net::GProtocol::OnSend_R_MYCLUB_MAININFO();
}
void HomeMenuBoxUI::Close() {
    if (auto box = Present(); box && box->isActive()) box->OnClose();
}

void HomeMenuBoxUI::Init() {
    if (!panelUI) panelUI = MakeUI<MainMenuPanelUI>(&object(), UIResc("MainMenu", "MainMenuPanelUI"));
    if (!quickMenuUI) quickMenuUI = MakeUI<MainMenuQuickMenuUI>(&object(), UIResc("MainMenu", "MainMenuQuickMenuUI"));
    UIUtil::SetText(text_Title, Texts::lobby);
    Follow(this, &HomeMenuBoxUI::ShowSky, User::SkinManager::changed);
}

void HomeMenuBoxUI::ShowSky() {
    sky.Show();
    stadium.Show();
}

void HomeMenuBoxUI::OnClose() {
    if (panelUI) panelUI->Shuts();
    SetActive(false);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

bool HomeMenuBoxUI::Shuts() {
    if (NotificationBoxUI::IsActive())
        NotificationBoxUI::Close();
    else if (OptionBoxUI::IsActive())
        OptionBoxUI::Close();
    else if (!panelUI || !panelUI->Shuts())
        OnClose();
    return true;
}
