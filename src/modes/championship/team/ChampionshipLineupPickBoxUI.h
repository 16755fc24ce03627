#pragma once
#include "ui/UIBase.h"

// A window without anything in it.
class ChampionshipLineupPickBoxUI : public UIBase {
public:
    static Ref<ChampionshipLineupPickBoxUI> Open();
    static void Close();
    bool Shuts() override {
        OnClickClose();
        return true;
    }

private:
    void OnClickClose();

    FIELDS(UIBase)
    METHODS(OnClickClose)
};
