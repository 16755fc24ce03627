#pragma once
#include "runtime/object/Event.h"
#include "ui/UIBase.h"

class UILabel;

// The tab of a root or of a branch of the achievements: the templates AchievementRootUI and AchievementBranchUI.
class AchievementCategoryUI : public UIBase {
public:
    struct SetInfo {
        int index = 0;
        std::string title;
        bool isSelect = false, hasReward = false;
        Action<int> onClick;  // gets the index
    };

    void Apply(SetInfo info);

private:
    void OnClickCategory();

    Ref<UILabel> text_Title;
    Ref<SceneObject> go_Select, go_NotiIcon;
    SetInfo setInfo;

    FIELDS(UIBase, text_Title, go_Select, go_NotiIcon)
    METHODS(OnClickCategory)
};
