#pragma once
#include "ui/controls/PageTrigger.h"

class Text;
class UnitScrollRectUI;
class UserInfoGroupUI;

// The player among his friends and those who might become one, by experience. Each row leads to that account.
class UserInfoNeighboursUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Init() override;
    void Clear() override { isValid = false; }
    void Apply() override;

private:
    void ApplyOwn(int place, int ofAll);

    Ref<UnitScrollRectUI> scrollRectUI;
    Ref<UserInfoGroupUI> ownUI;
    Ref<Text> text_Place;
    bool isValid = false;  // they were asked for

    FIELDS(PageUnit, scrollRectUI, ownUI, text_Place)
};
