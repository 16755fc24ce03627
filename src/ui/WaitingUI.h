#pragma once
#include "ui/UIBase.h"

class Text;

// Lies over everything while the game waits for its server. What can be seen of it comes up after a second.
class WaitingUI : public UIBase {
public:
    // Each true is balanced by a false.
    static void Active(bool value, std::string_view text = {});
    static void Break();  // whatever was open

    void Init() override;
    void Clear() override { activeCount = 0; }
    void OnBackKey() override {}

protected:
    void OnFrame() override;

private:
    static Ref<WaitingUI> main();
    using UIBase::SetActive;
    void SetActive(bool value, bool force);
    void ShowDots();

    Ref<Text> text_Waiting;
    Ref<SceneObject> go_Waiting;
    int activeCount = 0;
    float activeTimer = 0, timer = 0;

    FIELDS(UIBase, text_Waiting, go_Waiting)
};
