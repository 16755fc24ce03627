#pragma once
#include "ui/UIBase.h"

class Text;
class UnitScrollRectUI;

// What a deed of a picked player is worth.
class Today1PickRuleItemUI : public UIBase {
public:
    void Apply(std::string_view title, int points, bool isStriped);

private:
    Ref<Text> txt_Title, txt_Desc;
    Ref<SceneObject> go_Stripe;

    FIELDS(UIBase, txt_Title, txt_Desc, go_Stripe)
};

// How batters and pitchers earn points.
class Today1PickRuleUI : public UIBase {
public:
    static void Open();
    void OnBackKey() override { OnClickClose(); }

private:
    static void Apply(UnitScrollRectUI& list, bool isBatter);
    void OnClickClose();

    Ref<UnitScrollRectUI> batterRule, pitcherRule;

    FIELDS(UIBase, batterRule, pitcherRule)
    METHODS(OnClickClose)
};
