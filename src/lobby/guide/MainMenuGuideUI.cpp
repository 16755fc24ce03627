/*
 * Opens the guide, writes a title and a text on each of its four signs, and runs the caller's
 * callback when it is closed. A touch and the back key both end in OnClose.
 */
#include "lobby/guide/MainMenuGuideUI.h"

#include "lobby/guide/GuidePartsUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MainMenuGuideUI)
COMPONENT(GuidePartsUI)
POPUP(MainMenuGuideUI, 44, Popup::Show, 950, UIResc(8000))

void GuidePartsUI::Apply(int title, int value) {
    UIUtil::SetText(text_Title, title);
    UIUtil::SetText(text_Value, value);
}

void MainMenuGuideUI::Open(Action<> onClose) {
    if (auto ui = MainUI::Open<MainMenuGuideUI>(UI::MainMenuGuideUI)) ui->Apply(onClose);
}

void MainMenuGuideUI::Apply(Action<> newOnClose) {
    onClose = newOnClose;
    auto tell = [](const Ref<GuidePartsUI>& part, int title, int value) {
        // A sign that the layout doesn't have is skipped, and the others are still filled.
        if (part) part->Apply(title, value);
    };
    tell(emblemUI, Texts::you, Texts::guideEmblem);
    tell(menuUI, Texts::allYours, Texts::guideMenu);
    tell(friendUI, Texts::guideFriends, Texts::guideGifts);
    tell(contentUI, Texts::play, Texts::guidePanels);
}

void MainMenuGuideUI::OnClose() {
    // The guide is hidden before the callback runs, so whatever that opens doesn't find it still
    // showing.
    SetActive(false);
    onClose.Take()();
}
