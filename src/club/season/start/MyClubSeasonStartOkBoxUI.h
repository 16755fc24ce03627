#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class SeasonLevelUI;

// The last look at a level before its season begins.
class MyClubSeasonStartOkBoxUI : public UIBase {
public:
    struct SetInfo {
        int selectLevel = 0;
        Action<int> onSeasonStart;
    };

    static void Open(SetInfo info);
    static void Close();
    bool Shuts() override { return Close(), true; }

private:
    void OnClickSeasonStart();
    void OnClickCancelStart();

    Ref<SeasonLevelUI> levelUI;
    SetInfo mSetInfo;

    FIELDS(UIBase, levelUI)
    METHODS(OnClickSeasonStart, OnClickCancelStart)
};
