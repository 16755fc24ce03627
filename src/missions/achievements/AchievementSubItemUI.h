#pragma once
#include "facts/missions/Achievement.h"
#include "ui/UIBase.h"

class CanvasGroup;
class Text;
class UnitItemUI;

// One step of an achievement: what it asks and what it pays.
class AchievementSubItemUI : public UIBase {
public:
    void Apply(const Achievement::Item& item);

private:
    Ref<Text> text_Title, text_Desc;
    Ref<SceneObject> go_Complete;
    std::vector<Ref<UnitItemUI>> unitItemUIs;
    Ref<CanvasGroup> cg_ItemIcons;
    int completeItemAlpha = 110;  // of 255

    FIELDS(UIBase, text_Title, text_Desc, go_Complete, unitItemUIs, cg_ItemIcons, completeItemAlpha)
};
