#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Slider;
class Text;

namespace MyClub {
struct AutoPlayInfo {
    int curPlayCount = 0, maxPlayCount = 0;
    Action<> onBreakAction;
};
}  // namespace MyClub

// Lies over everything during a run of games: how far it is, and the button that ends it.
class MyClubSeasonAutoPlayUI : public UIBase {
public:
    static MyClub::AutoPlayInfo GetSetInfo();
    static void Active(const MyClub::AutoPlayInfo& info);
    static void SetIngame(bool isIngame);  // a match may be touched, the season's screens may not
    static void Close();

    void OnBackKey() override {}

private:
    void Apply(const MyClub::AutoPlayInfo& info);
    void ApplyPlace(bool isIngame);
    void OnClickBreak();

    MyClub::AutoPlayInfo autoInfo;

    Ref<Text> text_Count;
    Ref<Slider> slider_Count;
    Ref<SceneObject> go_Block, go_Bar;

    FIELDS(UIBase, text_Count, slider_Count, go_Block, go_Bar)
    METHODS(OnClickBreak)
};
