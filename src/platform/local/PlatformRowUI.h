#pragma once
#include "ui/UIBase.h"

class Text;

struct PlatformRow {
    std::string title, text;
    bool isEarned = false;
};

// An achievement, a score or a player on a board of the platform.
class PlatformRowUI : public UIBase {
public:
    void Apply(const PlatformRow& row);

private:
    Ref<Text> text_Title, text_Body;
    Ref<SceneObject> go_Earned, go_Open;

    FIELDS(UIBase, text_Title, text_Body, go_Earned, go_Open)
};
