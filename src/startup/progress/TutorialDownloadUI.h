#pragma once
#include "match/data/GameStateType.h"
#include "ui/UIBase.h"

class Slider;
class Text;

// In a corner of the tutorial's match: how far the download behind it is. When that ends, the player may leave.
class TutorialDownloadUI : public UIBase {
public:
    Action<> onExit;    // he wants to
    Action<> onResume;  // he plays on

    void Init() override;
    bool Shuts() override;
    void Close() { SetActive(false); }
    void SetDesc(int stringID);
    void OnEnter(Match::GameStateType state);

protected:
    void OnFrame() override;

private:
    void ShowProgress(float rate);
    void Complete();

    Ref<Text> txt_Desc, txt_patchState;
    Ref<Slider> sld_patch;
    bool isUpdate = true;
    bool isComplete = false;  // there is nothing to ask
    float shownRate = -1;

    FIELDS(UIBase, txt_Desc, txt_patchState, sld_patch)
};
