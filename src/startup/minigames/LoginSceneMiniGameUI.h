#pragma once
#include "ui/UIBase.h"

class Image;
class Text;

// How to play: the pages that the practice shows too.
class LoginSceneMiniGameUI : public UIBase {
public:
    void Apply();  // opens it on its first page

private:
    void OnClickNext();
    void OnClickClose();
    void SetActiveOpen(bool isOpen);
    void Advance();
    void Refresh();
    bool Show();  // false when this page has no picture

    Ref<SceneObject> go_Open, go_Closed;
    Ref<Image> sprite_Scenario;
    Ref<Text> label_Desc;
    std::vector<Ref<SceneObject>> go_Scenarios;  // the texts of each page, from number 1 on
    int curScenario = 0;

    FIELDS(UIBase, go_Open, go_Closed, sprite_Scenario, label_Desc, go_Scenarios)
    METHODS(Apply, OnClickClose, OnClickNext)
};
