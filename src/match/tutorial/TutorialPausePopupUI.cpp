/*
 * Shows the pause of the practice and passes the user's choice to its owner through callbacks. It
 * can be opened directly or reserved for the next pitch, and Close lets the match run on.
 */
#include "match/tutorial/TutorialPausePopupUI.h"

#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(TutorialPausePopupUI)

void TutorialPausePopupUI::Init() { unit_Strings->Apply(); }

void TutorialPausePopupUI::SetActive(bool value) {
    StatePanel::SetActive(value);
    // Only showing needs a running match, to mark whether the user bats or pitches.
    if (!value || !Match::Instance::isValid()) return;
    const bool isBatting = Match::Instance::attackTeam().isMyTeam();
    UIUtil::SetActive(goCurrStateB, isBatting);
    UIUtil::SetActive(goCurrStateP, !isBatting);
}

void TutorialPausePopupUI::OnEnter(State state) {
    // A reservation is used up at the first Ready2Hit; entering another state hides the popup.
    const bool isDue = isReservedShowPopup && state == State::Ready2Hit;
    if (isDue) isReservedShowPopup = false;
    SetActive(isDue);
}

void TutorialPausePopupUI::Close() {
    SetActive(false);
    Match::Instance::gameInterface().OnPause(false);
}

void TutorialPausePopupUI::OnClickBatting() {
    // The side is changed while the match is still held, and only then is it released.
    onBatting(true);
    Close();
}

void TutorialPausePopupUI::OnClickPitching() {
    onPitching(false);
    Close();
}

void TutorialPausePopupUI::OnClickExit() {
    Close();
    onExit();
}
