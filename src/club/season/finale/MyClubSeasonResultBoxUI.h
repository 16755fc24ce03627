#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

namespace MyClub {
struct ResultBoxInfo {
    Action<> onResultNext;
};
}  // namespace MyClub

// Only says that the pennant race is over, or the post-season. The season itself shows the summaries instead.
class MyClubSeasonResultBoxUI : public UIBase {
public:
    void Apply(MyClub::ResultBoxInfo info);
    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickNext() { setInfo.onResultNext(); }
    void OnClickClose() { SetActive(false); }

    Ref<SceneObject> pennantUI, postSeasonUI;
    MyClub::ResultBoxInfo setInfo;

    FIELDS(UIBase, pennantUI, postSeasonUI)
    METHODS(OnClickNext, OnClickClose)
};
