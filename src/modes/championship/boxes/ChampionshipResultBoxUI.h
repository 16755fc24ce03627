#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

// Tells that a championship has its result; the place that is left then shows it.
class ChampionshipResultBoxUI : public UIBase {
public:
    static void Open(Action<> onOK);

    bool Shuts() override;

private:
    void OnOK();
    void OnClose() { SetActive(false); }

    Action<> onOK;

    FIELDS(UIBase)
    METHODS(OnOK, OnClose)
};
