#pragma once
#include "ui/UIBase.h"

class UnitStringUI;

// The lobby's offer to practise batting or pitching.
class TutorialOpenPopupUI : public UIBase {
public:
    static void Open();
    static bool IsActive();
    static void Close();
    static const Event<>& onStart();  // off to the practice ground

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickClose();
    void OnClickBatter() { GameStart(false); }
    void OnClickPitcher() { GameStart(true); }
    void GameStart(bool isDef);

    Ref<UnitStringUI> unit_Strings;

    FIELDS(UIBase, unit_Strings)
    METHODS(OnClickClose, OnClickBatter, OnClickPitcher)
};
