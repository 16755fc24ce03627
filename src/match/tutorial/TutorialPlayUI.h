#pragma once
#include "match/screens/GameStateUI.h"

class PracticeCornerUI;
class TutorialGuideUI;
class TutorialPausePopupUI;

// What the practice adds to a match's screens: its pause, the guide, and the download that runs behind it.
class TutorialPlayUI : public StateScreen {
public:
    NESTED_ENUM(TutorialUI, Download, PausePopup, Guide, total)

    void Init() override;
    void OnEnter(State state) override;
    bool Shuts() override;
    void OnTime();  // the user asks for a pause
    void onOpenGuide();

protected:
    bool IsShownIn(State state) const override;

private:
    Ref<PracticeCornerUI> tutorialDownload;
    Ref<TutorialPausePopupUI> tutorialPauseUI;
    Ref<TutorialGuideUI> tutorialGuideUI;

    FIELDS(StateScreen)
};
