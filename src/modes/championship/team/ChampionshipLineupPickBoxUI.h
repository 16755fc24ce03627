/*
 * Declares an empty popup whose back key does the same as its close button, sound included.
 */
#pragma once
#include "ui/UIBase.h"

// A window without anything in it.
class ChampionshipLineupPickBoxUI : public UIBase {
public:
    static Ref<ChampionshipLineupPickBoxUI> Open();
    static void Close();
    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickClose();

    FIELDS(UIBase)
    METHODS(OnClickClose)
};
