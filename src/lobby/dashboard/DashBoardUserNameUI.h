#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "ui/UIBase.h"

class Image;
class Text;

// Whose dashboard it is.
class DashBoardUserNameUI : public UIBase {
public:
    void Apply(const DashBoardManager::Account& account);

private:
    Ref<Text> label_UserName;
    Ref<Image> sprite_Emblem;
    Ref<SceneObject> go_MarkRoot;  // one of the best players

    FIELDS(UIBase, label_UserName, sprite_Emblem, go_MarkRoot)
};
