#pragma once
#include "match/tutorial/PracticeCornerUI.h"

class Slider;
class Text;

// In a corner of the login's practice: how far the download behind it is. When one ends meanwhile, the player may
// leave.
class TutorialDownloadUI : public PracticeCornerUI {
public:
    void Init() override;
    void OnBackKey() override { Close(); }
    void Close() { SetActive(false); }
    void SetDesc(int stringID);
    void OnEnter(Match::GameStateType state) override;

protected:
    void OnShown() override { shownRate = -1; }  // its colours have begun anew
    void OnFrame() override;

private:
    void ShowProgress(float rate);
    void Complete();

    Ref<Text> txt_Desc, txt_patchState;
    Ref<Slider> sld_patch;
    bool isUpdate = true;     // the download may still run
    bool isComplete = false;  // there is nothing to ask him
    float shownRate = -1;

    FIELDS(PracticeCornerUI, txt_Desc, txt_patchState, sld_patch)
};
