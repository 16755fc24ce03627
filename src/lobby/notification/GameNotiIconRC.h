#pragma once
#include "ui/UIBase.h"

class Text;

// The red dot, or the number in its place.
class GameNotiIconRC : public UIBase {
public:
    void Apply(int count);

private:
    Ref<SceneObject> image_Dot, image_Count;
    Ref<Text> text_Count;

    FIELDS(UIBase, image_Dot, image_Count, text_Count)
};
