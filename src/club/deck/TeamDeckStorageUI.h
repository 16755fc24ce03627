#pragma once
#include "ui/UIBase.h"

class TeamDeckStorage;
class Text;
class UnitScrollRectUI;

class TeamDeckStorageItemUI : public UIBase {
public:
    Ref<Text> text_Name;

    FIELDS(UIBase, text_Name)
};

// Every deck by its name.
class TeamDeckStorageUI : public UIBase {
public:
    void Apply(const TeamDeckStorage& storage);  // which must outlive it

private:
    Ref<UnitScrollRectUI> poolUI;

    FIELDS(UIBase, poolUI)
};
