/*
 * Lets the user choose a side in the lobby and starts the practice with it. Both buttons lead to
 * GameStart, which prepares the match, tells the listeners of onStart and then loads the match
 * scene.
 */
#include "match/tutorial/TutorialOpenPopupUI.h"

#include "foundation/scenes/SceneType.h"
#include "match/tutorial/TutorialMatch.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(TutorialOpenPopupUI)
POPUP(TutorialOpenPopupUI, 68, Popup::Page, 950, UIResc(1045))

void TutorialOpenPopupUI::Open() { MainUI::Open<TutorialOpenPopupUI>(UI::TutorialOpenPopupUI); }

bool TutorialOpenPopupUI::IsActive() {
    // There may be no popup to find, which counts as not active.
    auto popup = MainUI::GetUI<TutorialOpenPopupUI>(UI::TutorialOpenPopupUI);
    return popup && popup->isActive();
}

void TutorialOpenPopupUI::Close() {
    // Goes the way of the close button, so the cancel sound is played here too.
    if (auto popup = MainUI::GetUI<TutorialOpenPopupUI>(UI::TutorialOpenPopupUI)) popup->OnClickClose();
}

void TutorialOpenPopupUI::Init() { unit_Strings->Apply(); }

void TutorialOpenPopupUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}

const Event<>& TutorialOpenPopupUI::onStart() {
    // One event for the whole program, made at the first call; listeners can join before a popup
    // exists.
    static const Event<> event;
    return event;
}

void TutorialOpenPopupUI::GameStart(bool isDef) {
    SetActive(false);
    // When the match can't be made the popup stays closed, and neither the event nor the scene
    // follows.
    if (!TutorialMatch::Prepare(Match::GameSubMode::Tutorial_Main, isDef)) return;
    onStart()();
    AppSound::PlayUISound(UIEffectSound::Ok);
    Stage::Load(std::string(NameOf(SceneType::GamePlayScene)));
}
