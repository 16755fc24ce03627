#pragma once
#include "match/tutorial/PracticeCornerUI.h"

class Slider;
class Text;

// In a corner of the tutorial's match: how far the download behind it is, if there is one. When that ends, the player
// may leave.
class TutorialDownloadUI : public PracticeCornerUI {
public:
    void Init() override;
    bool Shuts() override;
    void Close() { SetActive(false); }
    void SetDesc(int stringID);
    void OnEnter(Match::GameStateType state) override;

protected:
    void OnFrame() override;

private:
    void ShowProgress(float rate);
    void Complete();

    Ref<Text> txt_Desc, txt_patchState;
    Ref<Slider> sld_patch;
    bool isUpdate = false;  // there is something to tell
    float shownRate = -1;

    FIELDS(PracticeCornerUI, txt_Desc, txt_patchState, sld_patch)
};
