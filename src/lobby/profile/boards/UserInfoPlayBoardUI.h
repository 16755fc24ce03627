#pragma once
#include "ui/controls/PageTrigger.h"

// The results of an account, with a tab for each mode of the game.
class UserInfoPlayBoardUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Init() override { tgModeTab->Init(); }
    void Clear() override;
    void SetActive(bool value) override;
    void Apply() override { tgModeTab->SelectTab(tgModeTab->currPage); }

private:
    Ref<PageTrigger> tgModeTab;

    FIELDS(PageUnit, tgModeTab)
};
