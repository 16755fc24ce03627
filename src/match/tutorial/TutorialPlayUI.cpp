/*
 * Joins the practice's panels to the match screen. Init loads the download corner, the pause and
 * the guide, and hooks the two buttons of the action screen to OnTime and onOpenGuide. The pause
 * and the guide take turns, and both hold the match while they are open.
 */
#include "match/tutorial/TutorialPlayUI.h"

#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/scene/GamePlayScene.h"
#include "match/screens/GamePlaySceneUI.h"
#include "match/screens/MatchActionPlayUI.h"
#include "match/screens/menu/GameMenuUI.h"
#include "match/tutorial/PracticeCornerUI.h"
#include "match/tutorial/TutorialGuideUI.h"
#include "match/tutorial/TutorialPausePopupUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(TutorialPlayUI)

namespace {
void LeavePractice() { Match::Instance::gameInterface().OnGameExit(); }

// Serves both callbacks of the pause: batting passes true, pitching false.
void TakeSide(bool isBatting) {
    for (auto& scene : Stage::All<GamePlayScene>()) scene->ChangeTutorial(isBatting);
}
}  // namespace

void TutorialPlayUI::Init() {
    using enum TutorialUI;
    // total stands last in the enum, so it is the number of slots, here 3.
    NewBases(+total);
    tutorialDownload = Active<PracticeCornerUI>(+Download, UIResc("Login", "TutorialDownloadUI"));
    tutorialPauseUI = LoadUI<TutorialPausePopupUI>(PausePopup, "TutorialPausePopupUI");
    tutorialGuideUI = LoadUI<TutorialGuideUI>(Guide, "TutorialGuideUI");
    tutorialPauseUI->SetActive(false);
    tutorialGuideUI->SetActive(false);

    tutorialDownload->onExit = LeavePractice;
    tutorialPauseUI->onExit = LeavePractice;
    tutorialPauseUI->onBatting = TakeSide;
    tutorialPauseUI->onPitching = TakeSide;

    // Belongs to another screen and is used without a check, so it must be loaded before this
    // Init.
    auto actionPlay = GamePlaySceneUI::Screen<MatchActionPlayUI>(GamePlaySceneUI::Slot::ActionPlay);
    actionPlay->onTutorialPause = Bind(this, &TutorialPlayUI::OnTime);
    actionPlay->menu()->onTutorialGuide = Bind(this, &TutorialPlayUI::onOpenGuide);
}

void TutorialPlayUI::OnEnter(State state) {
    StateScreen::OnEnter(state);
    // The corner panel hears of states only through this call.
    tutorialDownload->OnEnter(state);
}

// The download's panel isn't asked: the back key is the way to the pause.
bool TutorialPlayUI::Shuts() {
    // An open guide gets the back key first; the pause is asked only when the guide is closed.
    // False means that neither took it.
    if (tutorialGuideUI->isActive()) return tutorialGuideUI->Shuts();
    return tutorialPauseUI->isActive() && tutorialPauseUI->Shuts();
}

void TutorialPlayUI::OnTime() {
    // Hidden with SetActive and not with Close, because Close would also release the match that is
    // paused here.
    tutorialGuideUI->SetActive(false);
    tutorialPauseUI->SetActive(true);
    Match::Instance::gameInterface().OnPause(true);
}

void TutorialPlayUI::onOpenGuide() { tutorialGuideUI->SetGuideActive(); }
// The kind of match decides, whatever its state.
bool TutorialPlayUI::IsShownIn(State) const { return Match::Instance::gameMgr->isTutorialGame(); }
