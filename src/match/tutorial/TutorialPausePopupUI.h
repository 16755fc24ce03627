#pragma once
#include "match/screens/GameStateUI.h"

class UnitStringUI;

// The pause of the practice: change sides, or leave.
class TutorialPausePopupUI : public StatePanel {
public:
    Action<bool> onBatting, onPitching;
    Action<> onExit;
    bool isReservedShowPopup = false;  // it shows before the next pitch

    void Init() override;
    void SetActive(bool value) override;
    void OnEnter(State state) override;
    void OnBackKey() override { Close(); }
    void Close();

private:
    void OnClickBatting();
    void OnClickPitching();
    void OnClickClose() { Close(); }
    void OnClickExit();

    Ref<UnitStringUI> unit_Strings;
    Ref<SceneObject> goCurrStateB, goCurrStateP;

    FIELDS(StatePanel, unit_Strings, goCurrStateB, goCurrStateP)
    METHODS(OnClickBatting, OnClickPitching, OnClickClose, OnClickExit)
};
