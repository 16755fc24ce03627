#pragma once
#include "ui/UIBase.h"

class Text;

// The red dot, or the number in its place. It pops when it comes, and when there is more.
class GameNotiIconRC : public UIBase {
public:
    void Apply(int count);

private:
    Ref<SceneObject> image_Dot, image_Count;
    Ref<Text> text_Count;
    int shownCount = 0;

    FIELDS(UIBase, image_Dot, image_Count, text_Count)
};
