#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class SeasonLevelUI;
class Text;

// The last look at a level before its season begins.
class MyClubSeasonStartOkBoxUI : public UIBase {
public:
    struct SetInfo {
        int selectLevel = 0;
        Action<int> onSeasonStart;
    };

    static void Open(SetInfo info);
    static void Close();
    void OnBackKey() override { Close(); }

private:
    void OnClickSeasonStart();
    void OnClickCancelStart();

    void ShowNews();

    Ref<SeasonLevelUI> levelUI;
    Ref<Text> text_Length, text_News;
    SetInfo mSetInfo;

    FIELDS(UIBase, levelUI, text_Length, text_News)
    METHODS(OnClickSeasonStart, OnClickCancelStart)
};
