#pragma once
#include "ui/UIBase.h"

// Welcomes a new owner, and tells him what he is about to choose.
class MyClubCreateGreetingBoxUI : public UIBase {
public:
    static void Open();
    void OnBackKey() override { SetActive(false); }

private:
    void OnClickClose();

    FIELDS(UIBase)
    METHODS(OnClickClose)
};
